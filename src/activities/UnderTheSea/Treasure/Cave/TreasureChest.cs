namespace Mobbi.UnderTheSea;

/// <summary>
/// Component for a treasure chest that opens when the submarine touches it. A goldfish comes out, greets the crew and follows the
/// submarine.
/// </summary>
public sealed class TreasureChest : Component
{
    public SceneObject look = null!;
    public ParticleSystem burstBubbleEmiter = null!;
    public SoundClip openTreasureClip = Sound.GetClip("treasurechest_open");
    public GoldFish goldFish = null!;
    public PointOfInterest pointOfInterest = null!;
    public Collider triggerCollider = null!;

    public bool IsOpen { get; private set; }

    public void Hide()
    {
        triggerCollider.IsEnabled = false;
        look.IsActive = false;
    }

    /// <summary>Makes a hidden chest rise out of the sand. The submarine can open it only afterwards.</summary>
    public void Surface()
    {
        const float RiseSeconds = 2;
        const float RiseHeight = 2.4f;
        var finalPosition = look.Transform.LocalPosition;
        look.IsActive = true;
        Over(RiseSeconds,
            progress => look.Transform.LocalPosition = finalPosition.Add(y: RiseHeight * (Easing.Back.InOut(progress) - 1)),
            onComplete: () => triggerCollider.IsEnabled = true);
    }

    public void Open()
    {
        if (IsOpen) return;
        IsOpen = true;
        pointOfInterest.Object.Destroy();
        triggerCollider.IsEnabled = false;
        RunCoroutine(Celebrate(SubmarineController.Instance));
    }

    /// <summary>Opens the lid and makes the goldfish swim to the submarine and do a loop.</summary>
    IEnumerator<Wait> Celebrate(SubmarineController submarine)
    {
        look.TriggerAnimation("Open");
        SubmarineActivityController.Instance.aSource.PlayOneShot(openTreasureClip);
        burstBubbleEmiter.Play();
        goldFish.Object.IsActive = true;
        goldFish.animator.SetFloat("SwimSpeed", 3);
        var start = goldFish.Transform.Position;
        var body = goldFish.body;
        float targetX = submarine.Velocity.X >= 0 ? 4 : -4;
        float targetZ = -2 - .5f * submarine.GoldFishSchool.Fishes.Count;
        var target = submarine.Transform.Position + new Vector3(targetX, 0, targetZ);
        yield return Over(1, progress =>
        {
            float height = Blend.Lerp(start.Y, target.Y, Tween.EaseMiddle(progress, 0, 1, 1));
            var position = Vector3.Lerp(start, target, Easing.Cubic.InOut(progress)) with { Y = height };
            body.Rotation = body.GetHeading(position - goldFish.Transform.Position);
            goldFish.Transform.Position = position;
        });

        const float TurnSpeed = 180;
        var startRotation = body.Rotation;
        var targetRotation = body.GetHeading(submarine.Transform.Position - body.Position);
        yield return Over(Angle.Between(startRotation, targetRotation) / TurnSpeed,
            progress => body.Rotation = Blend.Lerp(startRotation, targetRotation, Easing.Quadratic.Out(progress)));
        goldFish.DoLoop();
        SubmarineActivityController.Instance.PlayFishNote(-1);
        yield return Wait.Seconds(1.5f);
        goldFish.AutoSwim();
        submarine.voices.ReactToGoldFish();
        submarine.GoldFishSchool.Add(goldFish);
    }
}
