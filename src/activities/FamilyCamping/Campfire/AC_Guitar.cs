namespace Mobbi.FamilyCamping;

/// <summary>The guitar by the fire. Out of a hand it always goes back to its place, where it bounces to be noticed.</summary>
public sealed class AC_Guitar : AC_MobbiProp
{
    const float BounceTime = 1.5f;

    public KeyCurve xWobble = new((0, 0), (.2f, -1), (.4f, 1), (.6f, -.6f), (.8f, .3f), (1, 0));
    public KeyCurve yWobble =
        KeyCurve.Linear((0, 0), (.12f, .8f), (.2f, 1), (.28f, .8f), (.4f, 0), (.55f, .5f), (.7f, 0), (.8f, .2f), (.9f, 0),
            (1, 0));

    Coroutine? bounce;

    /// <summary>It lies at its place, or bounces there.</summary>
    public bool IsAtItsPlace => IsInOriginalPosition || isSignalling;

    bool isSignalling => bounce is { IsRunning: true };

    public override void Signal()
    {
        if (isSignalling || !IsInOriginalPosition) return;
        Sound.Fire(AC_Controller.AudioId.UkePrompt, Transform);
        var start = Transform.Position;
        bounce = Over(BounceTime,
            progress => Transform.Position = start.Add(x: xWobble.Evaluate(progress) * .1f, y: yWobble.Evaluate(progress) * .45f));
        movement = bounce;
    }

    public override void Detach()
    {
        base.Detach();
        SnapToOriginalPosition();
    }

    public override void HandleDragEnd(PointerEvent pointer)
    {
        base.HandleDragEnd(pointer);
        SnapToOriginalPosition();
    }
}
