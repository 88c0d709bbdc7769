namespace Mobbi.TrainSetGo;

// A child can bring everybody to one station and put them all down on one spot. They shuffle apart until each can be seen and touched.
public abstract partial class TrainStationController_TSG
{
    const float HeadWidth = 1.45f;

    // Units a second: for each unit that two overlap, and at most.
    const float Shove = 6, Shuffle = 1.5f;

    /// <summary>From the station's middle. Between these, people are in the picture on every screen.</summary>
    public (float Left, float Right) platformEnds = (-10, 10);

    // All who have been here since the train came, or on it.
    readonly List<TSG_Tottle> present = [];

    /// <summary>Otherwise people have places of their own here, also behind one another.</summary>
    protected virtual bool StandInOneRow => true;

    protected override void OnLateUpdate()
    {
        foreach (var tottle in present)
            if (IsStandingHere(tottle) && tottle is { IsIdle: true, IsBusy: false }) StepAside(tottle);
    }

    // Those who work here may still be where the train has left them.
    bool IsStandingHere(TSG_Tottle tottle) => tottle is { IsAttached: false, IsDragging: false, IsInAir: false }
        && MathF.Abs(tottle.Transform.Position.X - Transform.Position.X) < Railway.Stretch / 2;

    void StepAside(TSG_Tottle tottle)
    {
        var at = tottle.Transform.Position;
        float middle = Transform.Position.X, step = Shuffle * Time.Delta, push = StandInOneRow ? PushOn(tottle) : 0;
        float wanted = Math.Clamp(at.X + push * Shove * Time.Delta, middle + platformEnds.Left, middle + platformEnds.Right);
        if (wanted == at.X) return;
        tottle.Transform.Position = at with { X = Math.Clamp(wanted, at.X - step, at.X + step) };
        tottle.SteeredAiAgent?.Position = tottle.Transform.Position;
    }

    float PushOn(TSG_Tottle tottle)
    {
        float push = 0, ifLevel = 1;
        foreach (var other in present)
        {
            float away = tottle.Transform.Position.X - other.Transform.Position.X;
            // Of two on the very same spot, one goes either way.
            if (other == tottle) ifLevel = -1;
            else if (other.IsIdle && IsStandingHere(other))
                push += MathF.Max(HeadWidth - MathF.Abs(away), 0) * (away == 0 ? ifLevel : MathF.Sign(away));
        }
        return push;
    }
}
