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

    /// <summary>Coroutine in which an animal crosses the road on the zebra crossing.</summary>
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
