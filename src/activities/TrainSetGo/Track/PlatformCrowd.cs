using Mobbi.Tottle.States;

namespace Mobbi.TrainSetGo;

/// <summary>
/// A child can bring everybody to one station and put them all down on one spot. They shuffle apart until each can be seen and touched.
/// </summary>
sealed class PlatformCrowd(TrainStationController_TSG station)
{
    // From middle to middle in a row, and so much more beside whoever holds something at arm's length, which nobody may hide.
    const float HeadWidth = 1.45f, Load = .6f;

    // The same for those who walk about among others: steering only looks at the nearest obstacle ahead.
    const float ElbowRoom = 1.3f;

    // Units a second. Among walkers, who stands gives way too, if slowly: so nobody can block a place for good.
    const float Shuffle = 1.5f, WalkerYields = 5, StanderYields = .5f;

    /// <param name="inOneRow">Otherwise people have places of their own here, also behind one another.</param>
    public void StepAside(bool inOneRow)
    {
        var crowd = station.Present.FindAll(tottle => tottle is { IsAttached: false, IsDragging: false, IsInAir: false }
            && (inOneRow ? IsStandingHere(tottle) : tottle.CurrentState is not JumpingState));
        foreach (var tottle in crowd)
        {
            bool stands = IsStandingHere(tottle) && !tottle.IsBusy;
            if (inOneRow && !stands) continue;
            var at = tottle.Transform.Position;
            var to = at;
            // Each of two goes half the way.
            foreach (var other in crowd)
                if (other != tottle) to += (inOneRow ? Along(tottle, other) : Around(tottle, other)) / 2;
            if (stands) to.X = Math.Clamp(to.X - Middle, station.platformEnds.Left, station.platformEnds.Right) + Middle;
            // Nobody is shoved back into what is built there.
            to.Z = MathF.Min(to.Z, MathF.Max(station.agentBounds.ZMax, at.Z));
            float speed = inOneRow ? Shuffle : tottle.CurrentState is WalkingState ? WalkerYields : StanderYields;
            if (to == at) continue;
            tottle.Transform.Position = Vector3.Lerp(at, to, MathF.Min(speed * Time.Delta / Vector3.Distance(at, to), 1));
            tottle.SteeredAiAgent?.Position = tottle.Transform.Position;
        }
    }

    float Middle => station.Transform.Position.X;

    // Those who work here may still be where the train has left them.
    bool IsStandingHere(TSG_Tottle tottle) => tottle.IsIdle && MathF.Abs(tottle.Transform.Position.X - Middle) < Railway.Stretch / 2;

    Vector3 Along(TSG_Tottle tottle, TSG_Tottle other)
    {
        float away = tottle.Transform.Position.X - other.Transform.Position.X,
            room = HasOneHandFull(tottle) || HasOneHandFull(other) ? HeadWidth + Load : HeadWidth;
        // Of two on the very same spot, one goes either way.
        bool goesRight = away == 0 ? station.Present.IndexOf(tottle) > station.Present.IndexOf(other) : away > 0;
        return Vector3.UnitX * (MathF.Max(room - MathF.Abs(away), 0) * (goesRight ? 1 : -1));
    }

    static bool HasOneHandFull(TSG_Tottle tottle) => tottle is { IsHoldingProp: true, IsHoldingTwoHandedProp: false };

    static Vector3 Around(TSG_Tottle tottle, TSG_Tottle other)
    {
        var away = (tottle.Transform.Position - other.Transform.Position).With(y: 0);
        float lack = MathF.Max(ElbowRoom - away.Length(), 0);
        // A little to the side as well, so that two who meet head-on pass each other.
        return lack * (away == Vector3.Zero ? tottle.Transform.Forward : away + .3f * Vector3.Cross(away, Vector3.UnitY)).Unit();
    }
}
