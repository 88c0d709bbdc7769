namespace Mobbi.PlayHouse;

/// <summary>The quilt. Its object is at the foot of the bed, and it reaches up the bed as far as it is pulled.</summary>
sealed class Blanket : Component
{
    const float HalfFold = .6f;
    const float InBedBlanketY = -.1f;
    const float OutBedBlanketY = -.22f;

    /// <summary>One unit long; and the turned-back hem at its upper end.⧉2</summary>
    public Transform cloth = null!;
    public Transform hem = null!;

    /// <summary>How far it reaches when it is pulled up, and when it is pushed down.⧉2</summary>
    public float maxLength = 2;
    public float minLength = 1.1f;

    public KeyCurve signalCurve = HouseCurves.Hops;
    public BedSnapPeg bearAndPugPeg = null!;

    Coroutine? folding;
    Coroutine? signalling;
    float restY = OutBedBlanketY;

    /// <summary>0 is pulled up, 1 pushed down.</summary>
    public float FoldAmount { get; private set; }

    public void PullUp() => Fold(0);

    public void PullUpHalfWay() => Fold(HalfFold);

    public void PushDown() => Fold(1);

    /// <summary>It lies higher over somebody.</summary>
    public void Cover(bool isSomebodyInBed) => Lift(restY = isSomebodyInBed ? InBedBlanketY : OutBedBlanketY);

    public void Signal()
    {
        if (signalling is { IsRunning: true } || bearAndPugPeg.AttachedItem is not null) return;
        signalling = SignalRoutine();
    }

    protected override void OnCreated()
    {
        Lift(restY);
        Show(0);
    }

    void Lift(float y) => Transform.LocalPosition = Transform.LocalPosition with { Y = y };

    void Fold(float finalValue)
    {
        signalling?.Stop();
        Lift(restY);
        Restart(ref folding, FoldRoutine(finalValue));
    }

    IEnumerator<Wait> FoldRoutine(float finalValue)
    {
        float start = FoldAmount;
        yield return Over(.25f, progress => Show(float.Lerp(start, finalValue, progress)));
    }

    Coroutine SignalRoutine() => Over(1.5f, progress => Lift(restY + .1f * signalCurve.Evaluate(progress)));

    void Show(float fold)
    {
        float length = float.Lerp(maxLength, minLength, FoldAmount = fold);
        cloth.LocalScale = new(1, 1, length);
        hem.LocalPosition = new(0, 0, -length);
    }
}
