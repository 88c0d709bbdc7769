namespace Mobbi.TrainSetGo;

/// <summary>
/// A child can bring everybody to one station and put them all down on one spot. They shuffle apart until each can be seen and touched.
/// </summary>
sealed class PlatformCrowd(TrainStationController_TSG station)
{
    const float HeadWidth = 1.45f;

    // Units a second: for each unit that two overlap, and at most.
    const float Shove = 6, Shuffle = 1.5f;

    float Middle => station.Transform.Position.X;

    /// <param name="inOneRow">Otherwise people have places of their own here, also behind one another.</param>
    public void StepAside(bool inOneRow)
    {
        foreach (var tottle in station.Present)
        {
            if (!IsStandingHere(tottle) || tottle.IsBusy) continue;
            var at = tottle.Transform.Position;
            float step = Shuffle * Time.Delta, push = inOneRow ? PushOn(tottle) : 0;
            float wanted = Math.Clamp(at.X + push * Shove * Time.Delta,
                Middle + station.platformEnds.Left, Middle + station.platformEnds.Right);
            if (wanted == at.X) continue;
            tottle.Transform.Position = at with { X = Math.Clamp(wanted, at.X - step, at.X + step) };
            tottle.SteeredAiAgent?.Position = tottle.Transform.Position;
        }
    }

    // Those who work here may still be where the train has left them.
    bool IsStandingHere(TSG_Tottle tottle) => tottle is { IsIdle: true, IsAttached: false, IsDragging: false, IsInAir: false }
        && MathF.Abs(tottle.Transform.Position.X - Middle) < Railway.Stretch / 2;

    float PushOn(TSG_Tottle tottle)
    {
        float push = 0, ifLevel = 1;
        foreach (var other in station.Present)
        {
            float away = tottle.Transform.Position.X - other.Transform.Position.X;
            // Of two on the very same spot, one goes either way.
            if (other == tottle) ifLevel = -1;
            else if (IsStandingHere(other)) push += MathF.Max(HeadWidth - MathF.Abs(away), 0) * (away == 0 ? ifLevel : MathF.Sign(away));
        }
        return push;
    }
}
