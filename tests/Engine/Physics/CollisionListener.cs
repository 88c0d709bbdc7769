namespace Toybox.Engine.Tests;

/// <summary>Test component that records the collision and trigger events of its object.</summary>
sealed class CollisionListener : Component, ITriggerEnter, ITriggerStay, ITriggerExit, ICollisionEnter, ICollisionStay, ICollisionExit
{
    public readonly List<string> events = [];
    public int stayEvents;
    public Contact lastContact;

    /// <summary>Creates a test object with a box collider and a collision listener.</summary>
    public static CollisionListener Create(string name, Vector3 position, bool isTrigger = false, BodyKind body = BodyKind.None)
    {
        var sceneObject = new SceneObject(name, isActive: false);
        sceneObject.Transform.Position = position;
        sceneObject.Add<BoxCollider>().IsTrigger = isTrigger;
        if (body != BodyKind.None) sceneObject.Add<PhysicsBody>().IsDynamic = body == BodyKind.Dynamic;
        var listener = sceneObject.Add<CollisionListener>();
        sceneObject.IsActive = true;
        return listener;
    }

    /// <summary>Moves the object to an x coordinate, and simulates until its new contacts have been reported.</summary>
    public void MoveTo(float x)
    {
        Transform.Position = new(x, 0, 0);
        World.Simulate(.05f);
    }

    public void OnTriggerEnter(Collider other) => events.Add("in " + other.Name);

    public void OnTriggerStay(Collider other) => stayEvents++;

    public void OnTriggerExit(Collider other) => events.Add("out " + other.Name);

    public void OnCollisionEnter(Contact contact)
    {
        lastContact = contact;
        events.Add("hit " + contact.Other.Name);
    }

    public void OnCollisionStay(Contact contact) => stayEvents++;

    public void OnCollisionExit(Contact contact) => events.Add("off " + contact.Other.Name);
}
