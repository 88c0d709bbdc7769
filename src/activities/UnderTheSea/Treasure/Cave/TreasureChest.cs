namespace Mobbi.UnderTheSea;

/// <summary>A chest that bursts open when the submarine touches it. A goldfish swims out, greets the crew and comes along.</summary>
public sealed class TreasureChest : Component
{
    public SceneObject look = null!;
    public ParticleSystem burstBubbleEmiter = null!;
    public SoundClip openTreasureClip = Sound.Clip("treasurechest_open");
    public GoldFish goldFish = null!;
    public PointOfInterest pointOfInterest = null!;
    public Collider triggerCollider = null!;

    public bool IsOpen { get; private set; }

    public void Hide() => look.IsActive = triggerCollider.IsEnabled = false;

    /// <summary>Rises out of the sand; only then can it be touched.</summary>
    public void Surface()
    {
        var rest = look.Transform.LocalPosition;
        look.IsActive = true;
        Over(2, progress => look.Transform.LocalPosition = rest.Add(y: 2.4f * (Easing.Back.InOut(progress) - 1)),
            onComplete: () => triggerCollider.IsEnabled = true);
    }

    public void Open()
    {
        if (IsOpen) return;
        IsOpen = true;
        pointOfInterest.Object.Destroy();
        triggerCollider.IsEnabled = false;
        Run(Celebrate(SubmarineController.Instance));
    }

    IEnumerator<Wait> Celebrate(SubmarineController submarine)
    {
        look.Animate("Open");
        SubmarineActivityController.Instance.aSource.PlayOneShot(openTreasureClip);
        burstBubbleEmiter.Play();
        goldFish.Object.IsActive = true;
        goldFish.animator.SetFloat("SwimSpeed", 3);
        var start = goldFish.Transform.Position;
        var body = goldFish.body;
        var target = submarine.Transform.Position + new Vector3(submarine.Velocity.X >= 0 ? 4 : -4, 0,
            -2 - .5f * submarine.GoldFishSchool.Fishes.Count);
        yield return Over(1, progress =>
        {
            var position = Vector3.Lerp(start, target, Easing.Cubic.InOut(progress)) with { Y =
                Blend.Lerp(start.Y, target.Y, Tween.EaseMiddle(progress, 0, 1, 1)) };
            body.Rotation = body.Heading(position - goldFish.Transform.Position);
            goldFish.Transform.Position = position;
        });
        var from = body.Rotation;
        var to = body.Heading(submarine.Transform.Position - body.Position);
        yield return Over(Angle.Between(from, to) / 180, progress => body.Rotation =
            Blend.Lerp(from, to, Easing.Quadratic.Out(progress)));
        goldFish.DoLoop();
        SubmarineActivityController.Instance.PlayFishNote(-1);
        yield return Wait.Seconds(1.5f);
        goldFish.AutoSwim();
        submarine.voices.CrewFoundGoldFish();
        submarine.GoldFishSchool.Add(goldFish);
    }
}
