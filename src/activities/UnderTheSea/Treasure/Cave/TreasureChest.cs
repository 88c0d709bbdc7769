namespace Mobbi.UnderTheSea;

/// <summary>
/// Treasure chest that opens when the submarine touches it. A goldfish swims out, greets the crew and follows the submarine.
/// </summary>
public sealed class TreasureChest : Component
{
    /// <summary>Note index that makes the goldfish play a random note.</summary>
    const int GoldFishNote = -1;

    /// <summary>Value of the "SwimSpeed" animator parameter while the goldfish swims out to the submarine.</summary>
    const float SwimSpeed = 3;

    public SceneObject chestModel = null!;
    public ParticleSystem burstBubbleEmiter = null!;
    public SoundClip openTreasureClip = Sound.GetClip("treasurechest_open");
    public GoldFish goldFish = null!;
    public PointOfInterest pointOfInterest = null!;
    public Collider triggerCollider = null!;

    public bool IsOpen { get; private set; }

    public void Hide()
    {
        triggerCollider.IsEnabled = false;
        chestModel.IsActive = false;
    }

    /// <summary>Makes a buried treasure chest rise out of the sand. The submarine can only open it afterwards.</summary>
    public void Surface()
    {
        const float RiseSeconds = 2;
        const float RiseHeight = 2.4f;
        var finalPosition = chestModel.Transform.LocalPosition;
        chestModel.IsActive = true;
        Over(RiseSeconds,
            progress => chestModel.Transform.LocalPosition = finalPosition.Add(y: RiseHeight * (Easing.Back.InOut(progress) - 1)),
            onComplete: () => triggerCollider.IsEnabled = true);
    }

    public void Open()
    {
        if (IsOpen) return;
        IsOpen = true;
        pointOfInterest.Object.Destroy();
        triggerCollider.IsEnabled = false;
        RunCoroutine(ReleaseGoldFish(SubmarineController.Instance));
    }

    /// <summary>
    /// Opens the treasure chest. Its goldfish swims out to the submarine, does a loop and joins the school that follows it.
    /// </summary>
    IEnumerator<Wait> ReleaseGoldFish(SubmarineController submarine)
    {
        chestModel.TriggerAnimation("Open");
        SubmarineActivityController.Instance.aSource.PlayOneShot(openTreasureClip);
        burstBubbleEmiter.Play();
        goldFish.Object.IsActive = true;
        goldFish.animator.SetFloat("SwimSpeed", SwimSpeed);
        yield return SwimTo(GetMeetingPoint(submarine));
        yield return TurnTo(submarine.Transform.Position);
        goldFish.DoLoop();
        SubmarineActivityController.Instance.PlayFishNote(GoldFishNote);
        yield return Wait.Seconds(1.5f);
        goldFish.AutoSwim();
        submarine.voices.ReactToGoldFish();
        submarine.GoldFishSchool.Add(goldFish);
    }

    // Returns the position ahead of the submarine where the goldfish greets the crew. Each further goldfish is closer to the camera.
    static Vector3 GetMeetingPoint(SubmarineController submarine)
    {
        const float DistanceAhead = 4, FirstZ = -2, FishSpacing = .5f;
        float offsetX = submarine.Velocity.X >= 0 ? DistanceAhead : -DistanceAhead;
        float offsetZ = FirstZ - FishSpacing * submarine.GoldFishSchool.Fishes.Count;
        return submarine.Transform.Position + new Vector3(offsetX, 0, offsetZ);
    }

    Wait SwimTo(Vector3 target)
    {
        var start = goldFish.Transform.Position;
        return Over(1, progress =>
        {
            float height = Blend.Lerp(start.Y, target.Y, Tween.EaseMiddle(progress, 0, 1, 1));
            var position = Vector3.Lerp(start, target, Easing.Cubic.InOut(progress)) with { Y = height };
            goldFish.body.Rotation = goldFish.body.GetHeading(position - goldFish.Transform.Position);
            goldFish.Transform.Position = position;
        });
    }

    Wait TurnTo(Vector3 target)
    {
        const float DegreesPerSecond = 180;
        var body = goldFish.body;
        var startRotation = body.Rotation;
        var targetRotation = body.GetHeading(target - body.Position);
        return Over(Angle.Between(startRotation, targetRotation) / DegreesPerSecond,
            progress => body.Rotation = Blend.Lerp(startRotation, targetRotation, Easing.Quadratic.Out(progress)));
    }
}
