namespace Mobbi.Farm;

/// <summary>Keeps the animals in the bath scene apart. An idle animal runs a few steps away if another one comes too close.</summary>
sealed class PersonalSpace(BathTimeAnimal animal)
{
    /// <summary>Minimum distance between the centres of two animals before one moves away, in units.</summary>
    const float MinDistance = 1.2f;

    /// <summary>Makes an idle animal run away from another one that is too close. Call once per frame.</summary>
    public void Update()
    {
        if (animal.CanMakeRoom && BathTimeController.Instance.ActiveAnimals.FirstOrDefault(IsTooClose) is { } neighbour)
            MakeRoomFor(neighbour);
    }

    /// <summary>Makes the animal run away from a neighbour for a short time.</summary>
    public void MakeRoomFor(BathTimeAnimal neighbour) => animal.FleeFromTarget(neighbour.Transform, .5f, ignoreBounds: false, () =>
    {
        if (animal.IsInScreenBounds) animal.TurnToCamera();
        else animal.DefaultLandAction();
    });

    bool IsTooClose(BathTimeAnimal other) =>
        other != animal && Vector3.Distance(other.Transform.Position, animal.Transform.Position) < MinDistance;
}
