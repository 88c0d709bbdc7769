using Mobbi.Tottle.States;

namespace Mobbi.TrainSetGo;

/// <summary>
/// A child can bring everybody to one station and put them all down on one spot. They shuffle apart until each can be seen and touched.
/// </summary>
sealed class PlatformCrowd(TrainStationController_TSG station)
{
    // From middle to middle, and so much more beside whoever holds something at arm's length, which nobody may hide.
    const float HeadWidth = 1.45f, Load = .6f;

    // Units a second: for each unit that two overlap, and at most.
    const float Shove = 6, Shuffle = 1.5f;

    // The same for those who are on foot among others. Who stands gives way too, if slowly: so nobody can block a place for good.
    const float ElbowRoom = 1.3f, WalkerYields = 5, StanderYields = .5f;

    float Middle => station.Transform.Position.X;

    /// <param name="inOneRow">Otherwise people have places of their own here, also behind one another.</param>
    public void StepAside(bool inOneRow)
    {
        if (!inOneRow) WalkAround();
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

    static bool HasOneHandFull(TSG_Tottle tottle) => tottle is { IsHoldingProp: true, IsHoldingTwoHandedProp: false };

    float PushOn(TSG_Tottle tottle)
    {
        float push = 0, ifLevel = 1;
        foreach (var other in station.Present)
        {
            float away = tottle.Transform.Position.X - other.Transform.Position.X;
            // Of two on the very same spot, one goes either way.
            if (other == tottle) ifLevel = -1;
            else if (IsStandingHere(other))
            {
                float room = HasOneHandFull(tottle) || HasOneHandFull(other) ? HeadWidth + Load : HeadWidth;
                push += MathF.Max(room - MathF.Abs(away), 0) * (away == 0 ? ifLevel : MathF.Sign(away));
            }
        }
        return push;
    }

    // Steering only looks at the nearest obstacle ahead, which is not enough among so many.
    void WalkAround()
    {
        foreach (var one in station.Present)
            foreach (var other in station.Present)
                if (one != other && IsOnFoot(one) && IsOnFoot(other)) MakeRoom(one, other.Transform.Position);

        static bool IsOnFoot(TSG_Tottle tottle) =>
            tottle is { IsAttached: false, IsInAir: false, IsDragging: false, CurrentState: not JumpingState };
    }

    void MakeRoom(TSG_Tottle tottle, Vector3 other)
    {
        var at = tottle.Transform.Position;
        var away = (at - other).With(y: 0);
        float lack = ElbowRoom - away.Length(), speed = tottle.CurrentState is WalkingState ? WalkerYields : StanderYields;
        if (lack <= 0) return;
        // A little to the side as well, so that two who meet head-on pass each other.
        away = (away == Vector3.Zero ? tottle.Transform.Forward : away + .3f * Vector3.Cross(away, Vector3.UnitY)).Unit();
        var to = at + away * MathF.Min(lack, speed * Time.Delta);
        // Nobody is shoved back into what is built there.
        tottle.Transform.Position = to with { Z = MathF.Min(to.Z, MathF.Max(station.agentBounds.ZMax, at.Z)) };
        tottle.SteeredAiAgent?.Position = tottle.Transform.Position;
    }
}
