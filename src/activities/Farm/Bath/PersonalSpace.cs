namespace Mobbi.Farm;

/// <summary>Keeps the animals in front of the bath apart. An idle animal runs a few steps if another one comes too close.</summary>
sealed class PersonalSpace(BathTimeAnimal animal)
{
    /// <summary>Distance between the centres of two animals below which they move apart, in units.</summary>
    const float MinDistance = 1.2f;

    /// <summary>If the animal is idle, makes it run away from another one that is too close. Called in each frame.</summary>
    public void Update()
    {
        if (animal.CanMakeRoom && BathTimeController.Instance.ActiveAnimals.FirstOrDefault(IsTooClose) is { } neighbour)
            MakeRoomFor(neighbour);
    }

    /// <summary>Makes the animal run away from a neighbour for a moment.</summary>
    public void MakeRoomFor(BathTimeAnimal neighbour) => animal.FleeFromTarget(neighbour.Transform, .5f, ignoreBounds: false, () =>
    {
        if (animal.IsInScreenBounds) animal.TurnToCamera();
        else animal.DefaultLandAction();
    });

    bool IsTooClose(BathTimeAnimal other) =>
        other != animal && Vector3.Distance(other.Transform.Position, animal.Transform.Position) < MinDistance;
}
