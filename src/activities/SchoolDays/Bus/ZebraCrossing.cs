namespace Mobbi.SchoolDays;

/// <summary>Zebra crossing where an animal crosses the road while the bus waits.</summary>
public sealed class ZebraCrossing : Component
{
    public List<Pedestrian> pedestrians = [];

    /// <summary>Start position and rotation of the crossing animal.</summary>
    public Transform origin = null!;

    /// <summary>End position and rotation of the crossing animal.</summary>
    public Transform target = null!;

    public Ease rotationEasing = Ease.Linear;
    public Ease walkEasing = Ease.Linear;

    /// <summary>Animal that was chosen to cross the road next.</summary>
    public Pedestrian Pedestrian { get; private set; } = null!;

    /// <summary>Picks a random animal, and places it at the start of the zebra crossing.</summary>
    public void SetNextPedestrian()
    {
        foreach (var pedestrian in pedestrians)
        {
            Tweening.Kill(pedestrian.Transform);
            pedestrian.Object.IsActive = false;
        }
        Pedestrian = GameRandom.Pick(pedestrians);
        Pedestrian.Object.IsActive = true;
        Pedestrian.Stop();
        Pedestrian.Transform.SetPose(origin.Position, origin.Rotation);
    }

    /// <summary>Coroutine that makes the chosen animal cross the road.</summary>
    public IEnumerator<Wait> Cross()
    {
        var pedestrian = Pedestrian;
        var pedestrianTransform = pedestrian.Transform;
        pedestrian.Turn();
        yield return Wait.For(pedestrianTransform.RotateTo(origin.Rotation, pedestrian.rotationTime).WithEase(rotationEasing));
        pedestrian.Walk();
        yield return Wait.Seconds(pedestrian.crossDelay);
        yield return Wait.For(pedestrianTransform.MoveTo(target.Position, pedestrian.crossingTime).WithEase(walkEasing));
        pedestrian.Stop();
        pedestrian.Turn();
        yield return Wait.For(pedestrianTransform.RotateTo(target.Rotation, pedestrian.rotationTime).WithEase(rotationEasing));
    }
}
