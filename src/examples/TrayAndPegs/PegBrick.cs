namespace Toybox.Examples;

/// <summary>
/// A brick that follows the finger, hovers over the nearest free peg and clicks onto it. Let go anywhere else, it hops back into the tray.
/// </summary>
public sealed class PegBrick : Component, IPointerClick, IDragBegin, IDrag, IDragEnd
{
    /// <summary>
    /// Shares of the picture's height: how near to a peg the finger has to be, and how fast the brick catches up in a frame.
    /// </summary>
    public float reach = .13f, pace = .4f;

    /// <summary>How high it hovers over a peg, and how near to the viewer it is carried.</summary>
    public float hover = .4f, carriedAt = -1.4f;

    /// <summary>Where it came from.</summary>
    public TraySlot? home;

    readonly RunToken move = new();
    PointerEvent? finger;
    Peg? under;
    Vector3 goal;

    /// <summary>The peg on its top; roofs have none.</summary>
    Peg? Top => this.GetBelow<Peg>();

    bool IsHeld => finger is { IsDown: true };

    public event Action<Peg>? Landed;

    public void StandOn(Peg peg)
    {
        (under, peg.brick) = (peg, this);
        Transform.SetPose(peg.Transform.Position, Quaternion.Identity);
    }

    public void OnPointerClick(PointerEvent finger)
    {
        if (!finger.IsDragging) Run(Wobble());
    }

    public void OnDragBegin(PointerEvent finger)
    {
        // Whatever stands on it would fall.
        if (IsHeld || Top is { IsFree: false })
        {
            Run(Wobble());
            return;
        }
        this.finger = finger;
        if (under.IsAlive()) under.brick = null;
        Run(Follow());
    }

    public void OnDrag(PointerEvent finger) { }

    public void OnDragEnd(PointerEvent finger)
    {
        if (finger != this.finger) return;
        this.finger = null;
        if (under is { IsFree: true })
        {
            under.brick = this;
            Run(Land(under));
        }
        else Run(GoHome());
    }

    IEnumerator<Wait> Follow()
    {
        var run = move.Next();
        float depth = Transform.Position.Z;
        var pegs = Scenes.FindAll<Peg>();
        while (run.IsNewest && finger is not null)
        {
            depth = float.Lerp(depth, carriedAt, .15f);
            under = Nearest(pegs, finger.Position);
            goal = under is null
                ? PointAt(finger.Position, depth) - new Vector3(0, Grid.Layer, 0) : under.Transform.Position + new Vector3(0, hover, 0);
            var way = goal - Transform.Position;
            Transform.Position += way * pace;
            Transform.LocalAngles = new(0, 0, Math.Clamp(-12 * way.X, -18, 18));
            yield return Wait.Frame;
        }
    }

    IEnumerator<Wait> Land(Peg peg)
    {
        var run = move.Next();
        var from = Transform.Position;
        for (float time = 0; time < .09f && run.IsNewest; time += Time.Delta)
        {
            Transform.SetPose(Vector3.Lerp(from, peg.Transform.Position, time / .09f), Quaternion.Identity);
            yield return Wait.Frame;
        }
        if (!run.IsNewest) yield break;
        StandOn(peg);
        Landed?.Invoke(peg);
        yield return Wait.For(Run(Wobble()));
    }

    IEnumerator<Wait> GoHome()
    {
        var run = move.Next();
        var from = Transform.Position;
        for (float share = 0; share < 1 && run.IsNewest && home.IsAlive(); share += Time.Delta / .4f)
        {
            Transform.Position = Vector3.Lerp(from, home.Transform.Position, share) + new Vector3(0, 2 * Timing.Arc(share, 0, 1), 0);
            Transform.LocalAngles = new(0, 0, 360 * share);
            Transform.LocalScale = new(1 - .7f * share * share);
            yield return Wait.Frame;
        }
        if (!run.IsNewest) yield break;
        if (home.IsAlive()) home.Hop();
        Object.Destroy();
    }

    IEnumerator<Wait> Wobble()
    {
        for (float time = 0; time < .6f; time += Time.Delta)
        {
            float squash = .16f * Timing.Settle(time);
            Transform.LocalScale = new(1 + squash / 2, 1 - squash, 1 + squash / 2);
            yield return Wait.Frame;
        }
        Transform.LocalScale = Vector3.One;
    }

    Peg? Nearest(List<Peg> pegs, Vector2 spot)
    {
        if (Camera.Main is not { } eye) return null;
        Peg? nearest = null;
        float best = reach * Screen.Height;
        foreach (var peg in pegs)
        {
            if (!peg.IsAlive() || !peg.IsFree || peg.Object == Object || peg.Transform.IsBelow(Transform)) continue;
            var at = eye.ToScreen(peg.Transform.Position + new Vector3(0, Grid.Layer, 0));
            float distance = Vector2.Distance(new(at.X, at.Y), spot);
            if (distance < best) (nearest, best) = (peg, distance);
        }
        return nearest;
    }

    static Vector3 PointAt(Vector2 spot, float depth)
    {
        var ray = Camera.Main!.RayThrough(spot);
        return ray.At((depth - ray.From.Z) / ray.Way.Z);
    }
}
