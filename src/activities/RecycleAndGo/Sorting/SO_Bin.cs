using AudioId = Mobbi.RecycleAndGo.SO_SceneController.AudioId;

namespace Mobbi.RecycleAndGo;

/// <summary>
/// A hungry bin. It drops in when its colour is wanted, swallows what belongs into it, and flies off with that in the end.
/// </summary>
public sealed class SO_Bin : AbstractTappable
{
    /// <summary>Of its lid.</summary>
    public const float OpenAngle = -105;

    const float FallTime = .7f;
    const float FlyTime = 1.2f;
    const float LidTime = .35f;
    const float GulpTime = .45f;
    const float FlagTime = .5f;

    /// <summary>Over its opening.</summary>
    public AttachPoint putInBinPoint = null!;

    /// <summary>What moves: all of it, its lid and its flag.⧉3</summary>
    public Transform body = null!;
    public Transform lid = null!;
    public Transform flag = null!;

    /// <summary>Shown while it flies off.</summary>
    public ParticleSystem abductionLines = null!;

    public Colour colour;

    /// <summary>How far above its place it waits, out of the picture.</summary>
    public float hiddenHeight = 12;

    readonly List<SO_Bag> bags = [];
    Coroutine? moving;
    Coroutine? squirming;
    Coroutine? lidMoving;
    Coroutine? flagMoving;

    /// <summary>How many bags fill it; a bin that is not open yet has room for none.</summary>
    public int Capacity { get; private set; }

    public int Count => bags.Count;

    /// <summary>Its colour is wanted in this level.</summary>
    public bool IsWanted => Capacity > 0;

    static SO_SceneController Game => SO_SceneController.Instance;

    public void SetCapacity(int value) => Capacity = value;

    public bool IsFull() => Count >= Capacity;

    /// <summary>The bag shrinks away into it. True if that was the last one.</summary>
    public bool AddBag(SO_Bag bag)
    {
        bags.Add(bag);
        bag.Contract();
        Squirm(gulp: .16f);
        return IsFull();
    }

    /// <summary>Gives back its bags, and shuts.</summary>
    public void Empty()
    {
        foreach (var bag in bags) bag.Park();
        bags.Clear();
        RaiseFlag(false);
        TurnLid(0);
    }

    /// <summary>Drops in, if it is wanted.</summary>
    public void Enter()
    {
        if (IsWanted) Over(ref moving, FallTime, progress => Lift(hiddenHeight * (1 - Easing.Bounce.Out(progress))));
    }

    public void Open()
    {
        if (!IsWanted) return;
        Game.PlayAudio(AudioId.BinOpen);
        TurnLid(OpenAngle);
    }

    /// <summary>Shuts and puts its flag up.</summary>
    public void Full()
    {
        Game.PlayAudio(AudioId.BinClose);
        Game.PlayAudio(AudioId.FlagActive);
        TurnLid(0);
        RaiseFlag(true);
    }

    /// <summary>Up and away.</summary>
    public void FlyOff()
    {
        if (!IsWanted) return;
        abductionLines.Play();
        Over(ref moving, FlyTime, progress => Lift(hiddenHeight * progress * progress * progress));
    }

    /// <summary>Out of sight at once.</summary>
    public void Hide()
    {
        StopCoroutines();
        abductionLines.Stop();
        Lift(hiddenHeight);
        body.LocalScale = Vector3.One;
        body.LocalAngles = default;
    }

    /// <summary>Shakes with laughter.</summary>
    protected override void HandleTap() => Squirm(shake: 7);

    // Wherever it is on its way to.
    void Squirm(float gulp = 0, float shake = 0) => Over(ref squirming, GulpTime, progress =>
    {
        float squash = gulp * MathF.Sin(MathF.Tau * progress) * (1 - progress);
        body.LocalScale = new(1 + squash, 1 - squash, 1 + squash);
        body.LocalAngles = new(0, 0, shake * MathF.Sin(3 * MathF.Tau * progress) * (1 - progress));
    });

    void Lift(float height) => body.LocalPosition = new(0, height / body.Parent!.Unit, 0);

    void TurnLid(float angle)
    {
        float from = lid.LocalAngles.X > 180 ? lid.LocalAngles.X - 360 : lid.LocalAngles.X;
        Over(ref lidMoving, LidTime, progress => lid.LocalAngles = new(float.Lerp(from, angle, Easing.Back.Out(progress)), 0, 0));
    }

    void RaiseFlag(bool up)
    {
        float from = flag.LocalScale.X;
        float to = up ? 1 : 0;
        Over(ref flagMoving, FlagTime, progress => flag.LocalScale = new(float.Lerp(from, to, up ? Easing.Back.Out(progress) : progress)));
    }
}
