namespace Mobbi.SchoolDays;

/// <summary>Component for a zebra crossing on which an animal crosses the road while the bus waits.</summary>
public sealed class ZebraCrossing : Component
{
    public List<Pedestrian> pedestrians = [];

    /// <summary>Position and rotation of the animal before it crosses the road.</summary>
    public Transform origin = null!;

    /// <summary>Position and rotation of the animal after it has crossed the road.</summary>
    public Transform target = null!;

    public Ease rotationEasing = Ease.Linear;
    public Ease walkEasing = Ease.Linear;

    /// <summary>Animal that crosses the road during the current stop of the bus.</summary>
    public Pedestrian Pedestrian { get; private set; } = null!;

    /// <summary>Chooses a random animal and places it at the start of the zebra crossing.</summary>
    public void SetNextPedestrian()
    {
        foreach (var animal in pedestrians)
        {
            Tweening.Kill(animal.Transform);
            animal.Object.IsActive = false;
        }
        Pedestrian = GameRandom.Pick(pedestrians);
        Pedestrian.Object.IsActive = true;
        Pedestrian.Stop();
        Pedestrian.Transform.SetPose(origin.Position, origin.Rotation);
    }

    /// <summary>Makes the animal cross the road.</summary>
    public IEnumerator<Wait> Cross()
    {
        var animal = Pedestrian;
        var transform = animal.Transform;
        animal.Turn();
        yield return Wait.For(transform.RotateTo(origin.Rotation, animal.rotationTime).WithEase(rotationEasing));
        animal.Walk();
        yield return Wait.Seconds(animal.crossDelay);
        yield return Wait.For(transform.MoveTo(target.Position, animal.crossingTime).WithEase(walkEasing));
        animal.Stop();
        animal.Turn();
        yield return Wait.For(transform.RotateTo(target.Rotation, animal.rotationTime).WithEase(rotationEasing));
    }
}
