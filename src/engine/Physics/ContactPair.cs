namespace Toybox;

/// <summary>Pair of colliders that touch or overlap.</summary>
sealed class ContactPair(ColliderShape a, ColliderShape b, bool isTrigger)
{
    public ColliderShape A => a;

    public ColliderShape B => b;

    /// <summary>Whether at least one of the two colliders is a trigger.</summary>
    public bool IsTrigger => isTrigger;

    public ContactStage Stage { get; set; }

    /// <summary>Latest contact point. Not set for triggers.</summary>
    public ContactPoint Contact { get; set; }

    /// <summary>Impact speed along the contact normal, in units per second.</summary>
    public float Speed { get; set; }

    /// <summary>Physics step in which the trigger last overlapped the other collider, counted by <see cref="Physics.StepCount"/>.</summary>
    public long LastSeenStep { get; set; }

    /// <summary>Whether either collider has moved since the last physics step.</summary>
    public bool HasMoved => a.Entry.LastMovedStep == Physics.StepCount || b.Entry.LastMovedStep == Physics.StepCount;

    /// <summary>Whether both colliders are at rest. No more events are sent until one of them wakes up.</summary>
    public bool IsResting => Stage == ContactStage.Stay && !isTrigger && IsAsleep(a) && IsAsleep(b);

    public bool Includes(ColliderShape shape) => a == shape || b == shape;

    static bool IsAsleep(ColliderShape shape) => shape.Body is not { } body || body.IsAsleep || !body.IsDynamic;
}
