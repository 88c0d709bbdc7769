namespace Toybox;

/// <summary>Collision or trigger event for one of the two colliders involved.</summary>
/// <param name="Receiver">Collider whose listeners are called.</param>
readonly record struct CollisionMessage(ContactPair Pair, ContactStage Stage, ColliderShape Receiver, ColliderShape Other)
{
    Contact Contact =>
        new(Other.Collider, Pair.Contact.Position, Receiver == Pair.A ? -Pair.Contact.Normal : Pair.Contact.Normal, Pair.Speed);

    /// <summary>Calls the listeners on the receiver's object, and then those on the object of its physics body.</summary>
    public void Send()
    {
        var target = Receiver.Collider.Object;
        using var scope = Scenes.Within(target.Scene);
        SendToObject(target);
        if (Receiver.Body is { } body && body.Object != target) SendToObject(body.Object);
    }

    void SendToObject(SceneObject target)
    {
        var components = target.Components;
        for (int i = 0; i < components.Count; i++)
        {
            var component = components[i];
            try { Notify(component); }
            catch (Exception error) { Log.Exception(error, component); }
        }
    }

    void Notify(Component component)
    {
        switch (Stage, Pair.IsTrigger)
        {
            case (ContactStage.Enter, true): (component as ITriggerEnter)?.OnTriggerEnter(Other.Collider); break;
            case (ContactStage.Stay, true): (component as ITriggerStay)?.OnTriggerStay(Other.Collider); break;
            case (ContactStage.Exit, true): (component as ITriggerExit)?.OnTriggerExit(Other.Collider); break;
            case (ContactStage.Enter, false): (component as ICollisionEnter)?.OnCollisionEnter(Contact); break;
            case (ContactStage.Stay, false): (component as ICollisionStay)?.OnCollisionStay(Contact); break;
            case (ContactStage.Exit, false): (component as ICollisionExit)?.OnCollisionExit(Contact); break;
        }
    }
}
