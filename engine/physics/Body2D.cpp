/*
 * Mirrors each enabled, simulated Body2D as a Box2D body in one world shared by the whole program.
 * A body is built when its component is enabled and removed when it is disabled, and its user data
 * points back to the component. The fixed step first carries transforms that code has moved into
 * the world, lets Box2D step, writes the places of awake bodies back, and then raises the contacts
 * gathered on the way. The transform's version, kept in placed_, tells a move made by other code
 * from one written here.
 */
#include "engine/physics/Body2D.h"

#include <box2d/box2d.h>

#include "engine/scene/Frame.h"
#include "engine/scene/Transform.h"

namespace engine {

DESCRIBE(Body2D) {
  Field("kind", &Body2D::GetKind, &Body2D::SetKind);
  Field("simulated", &Body2D::IsSimulated, &Body2D::SetSimulated);
  Field("size", &Body2D::Size, &Body2D::SetSize);
  // gravityScale and freezeRotation are read when the body is built, density, friction and bounce
  // when its box is, so a later change waits for the next Build or Shape.
  Field("gravityScale", &Body2D::gravityScale);
  Field("density", &Body2D::density);
  Field("friction", &Body2D::friction);
  Field("bounce", &Body2D::bounce);
  Field("freezeRotation", &Body2D::freezeRotation);
  Field("onContact", &Body2D::onContact);
}

namespace {

b2BodyType Native(Body2D::Kind kind) {
  switch (kind) {
    case Body2D::Kind::Static:
      return b2_staticBody;
    case Body2D::Kind::Kinematic:
      return b2_kinematicBody;
    case Body2D::Kind::Dynamic:
      return b2_dynamicBody;
  }
  return b2_staticBody;
}

Body2D* Owner(b2Fixture* fixture) {
  return reinterpret_cast<Body2D*>(fixture->GetBody()->GetUserData().pointer);
}

}  // namespace

// All bodies, and what touched during the last step.
class World2D : public b2ContactListener {
 public:
  static World2D& Get() {
    static World2D& world = *new World2D;  // outlives every object
    return world;
  }

  b2World bodies{b2Vec2(0, -9.81f)};

  void BeginContact(b2Contact* contact) override {
    // Box2D locks its world while it steps, so no body may be built or destroyed here; the pair is
    // only noted for Step.
    touched_.emplace_back(Owner(contact->GetFixtureA()), Owner(contact->GetFixtureB()));
  }

  void Step() {
    if (bodies.GetBodyCount() == 0) return;
    for (b2Body* body = bodies.GetBodyList(); body; body = body->GetNext()) PlaceBody(*body);
    bodies.Step(kFixedStep, 8, 3);
    for (b2Body* body = bodies.GetBodyList(); body; body = body->GetNext()) PlaceObject(*body);
    // The world is unlocked by now, so a handler may remove or resize bodies.
    for (const auto& [a, b] : std::exchange(touched_, {})) {
      if (a && b) a->onContact.Raise(b->Component::Owner());
      // Tested again, because the first handler may have destroyed either body.
      if (a && b) b->onContact.Raise(a->Component::Owner());
    }
  }

 private:
  World2D() { bodies.SetContactListener(this); }

  // What code moved since the last step.
  static void PlaceBody(b2Body& body) {
    auto* owner = reinterpret_cast<Body2D*>(body.GetUserData().pointer);
    Transform* place = owner->GetTransform();
    // Placing an unmoved body all the same would wake it at every step, and nothing could come to
    // rest.
    if (place->Version() == owner->placed_) return;
    owner->placed_ = place->Version();
    Vector3 position = place->Position();
    body.SetTransform({position.x, position.y}, Radians(place->Euler().z));
    body.SetAwake(true);
  }

  static void PlaceObject(b2Body& body) {
    if (!body.IsAwake() || body.GetType() == b2_staticBody) return;
    auto* owner = reinterpret_cast<Body2D*>(body.GetUserData().pointer);
    Transform* place = owner->GetTransform();
    place->SetPosition({body.GetPosition().x, body.GetPosition().y, place->Position().z});
    // The plane knows only the turn about z, so turns about x and y become zero.
    place->SetEuler({0, 0, Degrees(body.GetAngle())});
    // Taken after both writes, or the next PlaceBody would mistake them for a move by code.
    owner->placed_ = place->Version();
  }

  std::vector<std::pair<Ref<Body2D>, Ref<Body2D>>> touched_;
};

namespace {

const FrameHook hook(
    FrameStep::Fixed, [] { World2D::Get().Step(); }, 1);

}  // namespace

Body2D::Body2D() = default;
Body2D::~Body2D() {
  Remove();
}

void Body2D::SetGravity(float downwards) {
  World2D::Get().bodies.SetGravity({0, -downwards});
}

void Body2D::OnEnable() {
  Build();
}

void Body2D::OnDisable() {
  Remove();
}

void Body2D::Build() {
  // OnEnable and SetSimulated both come here, and a body that already exists is kept.
  if (body_ || !simulated_) return;
  b2BodyDef definition;
  definition.type = Native(kind_);
  definition.gravityScale = gravityScale;
  definition.fixedRotation = freezeRotation;
  definition.linearVelocity = {velocity_.x, velocity_.y};
  definition.userData.pointer = reinterpret_cast<uintptr_t>(this);
  Vector3 position = GetTransform()->Position();
  definition.position = {position.x, position.y};
  definition.angle = Radians(GetTransform()->Euler().z);
  placed_ = GetTransform()->Version();
  body_ = World2D::Get().bodies.CreateBody(&definition);
  Shape();
}

void Body2D::Remove() {
  if (!body_) return;
  // Must come before the exchange: Velocity reads the live body, and velocity_ carries the value
  // to the next Build.
  velocity_ = Velocity();
  World2D::Get().bodies.DestroyBody(std::exchange(body_, nullptr));
}

void Body2D::Shape() {
  if (!body_) return;
  while (b2Fixture* old = body_->GetFixtureList()) body_->DestroyFixture(old);
  Vector3 scale = GetTransform()->LossyScale();
  b2PolygonShape box;
  // SetAsBox wants half lengths: size 2 at scale -1.5 gives 1.5. The floor of 0.01 leaves a flat
  // box some area.
  box.SetAsBox(std::max(std::abs(size_.x * scale.x) / 2, 0.01f),
               std::max(std::abs(size_.y * scale.y) / 2, 0.01f));
  b2FixtureDef fixture;
  fixture.shape = &box;
  fixture.density = density;
  fixture.friction = friction;
  fixture.restitution = bounce;
  body_->CreateFixture(&fixture);
}

void Body2D::SetKind(Kind kind) {
  kind_ = kind;
  if (!body_) return;
  body_->SetType(Native(kind));
  body_->SetAwake(true);
}

Vector2 Body2D::Velocity() const {
  if (!body_) return velocity_;
  if (!body_->IsAwake()) return {};  // at rest, exactly
  return {body_->GetLinearVelocity().x, body_->GetLinearVelocity().y};
}

void Body2D::Push(const Vector2& impulse, const Vector3& point) {
  if (body_) body_->ApplyLinearImpulse({impulse.x, impulse.y}, {point.x, point.y}, true);
}

void Body2D::SetSimulated(bool simulated) {
  simulated_ = simulated;
  if (!simulated) {
    Remove();
  } else if (IsActiveAndEnabled()) {
    Build();
  }
}

void Body2D::SetSize(const Vector2& size) {
  if (size_ == size) return;
  size_ = size;
  Shape();
}

}  // namespace engine
