using AudioId = Mobbi.RecycleAndGo.SO_SceneController.AudioId;

namespace Mobbi.RecycleAndGo;

/// <summary>
/// Bin with a face that collects bags of its colour. It drops in from above if the level uses its colour, and flies away when the level is
/// complete.
/// </summary>
public sealed class SO_Bin : AbstractTappable
{
    /// <summary>Rotation of the open lid, in degrees.</summary>
    public const float OpenAngle = -105;

    const float FallTime = .7f;
    const float FlyTime = 1.2f;
    const float LidTime = .35f;
    const float WobbleTime = .45f;
    const float FlagTime = .5f;

    /// <summary>Attach point for bags, above the opening of the bin.</summary>
    public AttachPoint putInBinPoint = null!;

    /// <summary>Parent of all visible parts of the bin.</summary>
    public Transform body = null!;
    public Transform lid = null!;

    /// <summary>Flag that rises when the bin is full.</summary>
    public Transform flag = null!;

    /// <summary>Particle system for the air streaks shown while the bin flies away.</summary>
    public ParticleSystem abductionLines = null!;

    public Colour colour;

    /// <summary>Height above the floor at which the bin is off-screen, in units.</summary>
    public float hiddenHeight = 12;

    readonly List<SO_Bag> bags = [];
    Coroutine? heightChange;
    Coroutine? wobbling;
    Coroutine? lidMoving;
    Coroutine? flagMoving;

    /// <summary>Number of bags that the bin holds in the current level, or 0 if the level does not use it.</summary>
    public int Capacity { get; private set; }

    public int Count => bags.Count;

    /// <summary>Whether the current level uses the bin.</summary>
    public bool IsUsedInLevel => Capacity > 0;

    static SO_SceneController Controller => SO_SceneController.Instance;

    public void SetCapacity(int value) => Capacity = value;

    public bool IsFull() => Count >= Capacity;

    /// <summary>Adds a bag to the bin, where it disappears. Returns whether the bin is now full.</summary>
    public bool AddBag(SO_Bag bag)
    {
        bags.Add(bag);
        bag.Contract();
        AnimateWobble(gulpStrength: .16f);
        return IsFull();
    }

    /// <summary>Empties the bin, closes its lid and lowers its flag.</summary>
    public void Empty()
    {
        foreach (var bag in bags) bag.Park();
        bags.Clear();
        SetFlagRaised(false);
        TurnLid(0);
    }

    /// <summary>Makes the bin drop in from above. Does nothing if the current level does not use it.</summary>
    public void Enter()
    {
        if (IsUsedInLevel) Over(ref heightChange, FallTime, progress => SetHeight(hiddenHeight * (1 - Easing.Bounce.Out(progress))));
    }

    public void Open()
    {
        if (!IsUsedInLevel) return;
        Controller.PlayAudio(AudioId.BinOpen);
        TurnLid(OpenAngle);
    }

    /// <summary>Closes the lid and raises the flag. Called when the bin is full.</summary>
    public void Full()
    {
        Controller.PlayAudio(AudioId.BinClose);
        Controller.PlayAudio(AudioId.FlagActive);
        TurnLid(0);
        SetFlagRaised(true);
    }

    /// <summary>Makes the bin fly away. Does nothing if the current level does not use it.</summary>
    public void FlyOff()
    {
        if (!IsUsedInLevel) return;
        abductionLines.Play();
        Over(ref heightChange, FlyTime, progress => SetHeight(hiddenHeight * progress * progress * progress));
    }

    /// <summary>Moves the bin off-screen immediately, lowers its flag and stops its animations.</summary>
    public void Hide()
    {
        StopCoroutines();
        abductionLines.Stop();
        flag.LocalScale = default;
        SetHeight(hiddenHeight);
        body.LocalScale = Vector3.One;
        body.LocalEulerAngles = default;
    }

    /// <summary>Makes the bin shake with laughter when tapped.</summary>
    protected override void HandleTap() => AnimateWobble(shakeDegrees: 7);

    // Squashes and shakes the bin. This animation can play while the bin moves up or down.
    void AnimateWobble(float gulpStrength = 0, float shakeDegrees = 0) => Over(ref wobbling, WobbleTime, progress =>
    {
        float squash = gulpStrength * MathF.Sin(MathF.Tau * progress) * (1 - progress);
        body.LocalScale = new(1 + squash, 1 - squash, 1 + squash);
        body.LocalEulerAngles = new(0, 0, shakeDegrees * MathF.Sin(3 * MathF.Tau * progress) * (1 - progress));
    });

    void SetHeight(float height) => body.LocalPosition = new(0, height / body.Parent!.UnitScale, 0);

    void TurnLid(float targetAngle)
    {
        float startAngle = lid.LocalEulerAngles.X > 180 ? lid.LocalEulerAngles.X - 360 : lid.LocalEulerAngles.X;
        Over(ref lidMoving, LidTime, t => lid.LocalEulerAngles = new(float.Lerp(startAngle, targetAngle, Easing.Back.Out(t)), 0, 0));
    }

    void SetFlagRaised(bool isUp)
    {
        float startScale = flag.LocalScale.X;
        float endScale = isUp ? 1 : 0;
        Over(ref flagMoving, FlagTime, t => flag.LocalScale = new(float.Lerp(startScale, endScale, isUp ? Easing.Back.Out(t) : t)));
    }
}
