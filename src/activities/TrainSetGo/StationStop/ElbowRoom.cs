using Mobbi.Tottle.States;

namespace Mobbi.TrainSetGo;

/// <summary>Keeps those at a station from walking through each other: steering only looks at the nearest obstacle ahead.</summary>
public sealed class ElbowRoom : Component
{
    // From middle to middle, about a head's width.
    const float Apart = 1.3f;

    // Units a second. Who stands gives way too, if slowly: so nobody can block a place for good.
    const float WalkerYields = 5, StanderYields = .5f;

    public TrainStationController_TSG station = null!;

    protected override void OnLateUpdate()
    {
        if (!station.IsVisited) return;
        var onFoot = station.trainStopTottles.FindAll(static tottle =>
            tottle is { IsAttached: false, IsInAir: false, IsDragging: false, CurrentState: not JumpingState });
        foreach (var one in onFoot)
            foreach (var other in onFoot)
                if (one != other) MakeRoom(one, other.Transform.Position);
    }

    void MakeRoom(TSG_Tottle tottle, Vector3 other)
    {
        var away = (tottle.Transform.Position - other).With(y: 0);
        float lack = Apart - away.Length();
        if (lack <= 0) return;
        float speed = tottle.CurrentState is WalkingState ? WalkerYields : StanderYields;
        // A little to the side as well, so that two who meet head-on pass each other.
        away = (away == Vector3.Zero ? tottle.Transform.Forward : away + .3f * Vector3.Cross(away, Vector3.UnitY)).Unit();
        var to = tottle.Transform.Position + away * MathF.Min(lack, speed * Time.Delta);
        // Nobody is shoved back into what is built there.
        tottle.Transform.Position = to with { Z = MathF.Min(to.Z, MathF.Max(station.agentBounds.ZMax, tottle.Transform.Position.Z)) };
        tottle.SteeredAiAgent?.Position = tottle.Transform.Position;
    }
}
