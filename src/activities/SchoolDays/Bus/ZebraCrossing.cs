namespace Mobbi.SchoolDays;

/// <summary>Where an animal walks across the road while the bus waits. Each visit brings another.</summary>
public sealed class ZebraCrossing : Component
{
    public List<Pedestrian> pedestrians = [];

    /// <summary>Where the walk begins and ends, and how the animal is turned there.⧉2</summary>
    public Transform origin = null!;
    public Transform target = null!;

    public Ease rotationEasing = Ease.Linear;
    public Ease walkEasing = Ease.Linear;

    public Pedestrian Pedestrian { get; private set; } = null!;

    public void SetNextPedestrian()
    {
        foreach (var animal in pedestrians)
        {
            Tweening.Kill(animal.Transform);
            animal.Object.IsActive = false;
        }
        Pedestrian = Chance.Pick(pedestrians);
        Pedestrian.Object.IsActive = true;
        Pedestrian.Stop();
        Pedestrian.Transform.SetPose(origin.Position, origin.Rotation);
    }

    public IEnumerator<Wait> Cross()
    {
        var animal = Pedestrian;
        var transform = Pedestrian.Transform;
        animal.Turn();
        yield return Wait.For(transform.RotateTo(origin.Rotation, animal.rotationTime).Eased(rotationEasing));
        animal.Walk();
        yield return Wait.Seconds(animal.crossDelay);
        yield return Wait.For(transform.MoveTo(target.Position, animal.crossingTime).Eased(walkEasing));
        animal.Stop();
        animal.Turn();
        yield return Wait.For(transform.RotateTo(target.Rotation, animal.rotationTime).Eased(rotationEasing));
    }
}
