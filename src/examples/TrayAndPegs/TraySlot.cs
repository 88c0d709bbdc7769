namespace Toybox.Examples;

/// <summary>A place in the tray that never runs out: whoever drags from it has a new brick under the same finger.</summary>
public sealed class TraySlot : Component, IPointerClick, IDragBegin, IDrag
{
    /// <summary>A sleeping brick, copied for each one that is taken.</summary>
    public PegBrick? template;

    /// <summary>The one that is seen in the tray.</summary>
    public Transform? shown;

    readonly RunToken move = new();

    public event Action<PegBrick>? Taken;

    public void OnPointerClick(PointerEvent finger) => Hop();

    public void OnDragBegin(PointerEvent finger)
    {
        var brick = template!.Object.Copy(at: shown!.Position, isActive: true).Get<PegBrick>()!;
        brick.home = this;
        Taken?.Invoke(brick);
        Pointers.HandOver(finger, brick.Object);
        Run(Grow());
    }

    public void OnDrag(PointerEvent finger) { }

    public void Hop() => Run(Jump());

    IEnumerator<Wait> Jump()
    {
        var run = move.Next();
        for (float time = 0; time < .7f && run.IsNewest; time += Time.Delta)
        {
            float squash = time < .3f ? -.1f : .18f * Timing.Settle(time - .3f);
            shown!.LocalPosition = new(0, .9f * Timing.Arc(time, 0, .3f), 0);
            shown.LocalScale = new(1 + squash / 2, 1 - squash, 1 + squash / 2);
            yield return Wait.Frame;
        }
        if (run.IsNewest) Rest();
    }

    IEnumerator<Wait> Grow()
    {
        var run = move.Next();
        shown!.LocalPosition = default;
        for (float time = 0; time < .35f && run.IsNewest; time += Time.Delta)
        {
            shown.LocalScale = new(Timing.Pop(time, .35f));
            yield return Wait.Frame;
        }
        if (run.IsNewest) Rest();
    }

    void Rest() => (shown!.LocalPosition, shown.LocalScale) = (default, Vector3.One);
}
