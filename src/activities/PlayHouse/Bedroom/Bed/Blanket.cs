namespace Mobbi.PlayHouse;

/// <summary>Blanket on the bed, which can be pulled up or pushed down. Extends from its object, which is at the foot of the bed.</summary>
sealed class Blanket : Component
{
    const float HalfFold = .6f;

    /// <summary>Local y coordinate of the blanket while a character lies under it, in units.</summary>
    const float OccupiedBedY = -.1f;

    /// <summary>Local y coordinate of the blanket while the bed is empty, in units.</summary>
    const float EmptyBedY = -.22f;

    /// <summary>Main part of the blanket. Its model is one unit long.</summary>
    public Transform cloth = null!;

    /// <summary>Folded hem at the upper end of the blanket.</summary>
    public Transform hem = null!;

    /// <summary>Length of the pulled-up blanket, in units.</summary>
    public float maxLength = 2;

    /// <summary>Length of the pushed-down blanket, in units.</summary>
    public float minLength = 1.1f;

    public KeyframeCurve signalCurve = HouseCurves.Hops;
    public BedSnapPeg bearAndPugPeg = null!;

    Coroutine? folding;
    Coroutine? signalling;
    float restY = EmptyBedY;

    /// <summary>How far the blanket is pushed down, from 0 (pulled up) to 1 (pushed down).</summary>
    float foldAmount;

    protected override void OnCreated()
    {
        SetHeight(restY);
        ApplyFold(0);
    }

    void ApplyFold(float amount)
    {
        foldAmount = amount;
        float length = float.Lerp(maxLength, minLength, amount);
        cloth.LocalScale = new(1, 1, length);
        hem.LocalPosition = new(0, 0, -length);
    }

    public void PullUp() => FoldTo(0);

    void FoldTo(float finalValue)
    {
        signalling?.Stop();
        SetHeight(restY);
        Restart(ref folding, FoldRoutine(finalValue));
    }

    IEnumerator<Wait> FoldRoutine(float finalValue)
    {
        float start = foldAmount;
        yield return Over(.25f, progress => ApplyFold(float.Lerp(start, finalValue, progress)));
    }

    public void PullUpHalfWay() => FoldTo(HalfFold);

    public void PushDown() => FoldTo(1);

    /// <summary>Raises the blanket to make room for a character below it, or lowers it again.</summary>
    public void SetOccupied(bool isOccupied)
    {
        restY = isOccupied ? OccupiedBedY : EmptyBedY;
        SetHeight(restY);
    }

    /// <summary>
    /// Moves the blanket up and down, to prompt the player to use the bed. Has no effect while the teddy bear or the pug is on the blanket.
    /// </summary>
    public void Signal()
    {
        if (signalling is { IsRunning: true } || bearAndPugPeg.AttachedItem is not null) return;
        signalling = SignalRoutine();
    }

    Coroutine SignalRoutine() => Over(1.5f, progress => SetHeight(restY + .1f * signalCurve.Evaluate(progress)));

    void SetHeight(float y) => Transform.LocalPosition = Transform.LocalPosition with { Y = y };
}
