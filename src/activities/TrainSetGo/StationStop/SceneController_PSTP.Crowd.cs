using Mobbi.Tottle.States;

namespace Mobbi.TrainSetGo;

// Steering only looks at the nearest obstacle ahead, which is not enough among so many.
public partial class SceneController_PSTP
{
    // From middle to middle, about a head's width.
    const float ElbowRoom = 1.3f;

    // Units a second. Who stands gives way too, if slowly: so nobody can block a place for good.
    const float WalkerYields = 5, StanderYields = .5f;

    protected override bool StandInOneRow => false;

    protected override void OnLateUpdate()
    {
        base.OnLateUpdate();
        if (!IsVisited) return;
        foreach (var one in trainStopTottles)
            foreach (var other in trainStopTottles)
                if (one != other && IsOnFoot(one) && IsOnFoot(other)) MakeRoom(one, other.Transform.Position);
    }

    static bool IsOnFoot(TSG_Tottle tottle) =>
        tottle is { IsAttached: false, IsInAir: false, IsDragging: false, CurrentState: not JumpingState };

    void MakeRoom(TSG_Tottle tottle, Vector3 other)
    {
        var away = (tottle.Transform.Position - other).With(y: 0);
        float lack = ElbowRoom - away.Length();
        if (lack <= 0) return;
        float speed = tottle.CurrentState is WalkingState ? WalkerYields : StanderYields;
        // A little to the side as well, so that two who meet head-on pass each other.
        away = (away == Vector3.Zero ? tottle.Transform.Forward : away + .3f * Vector3.Cross(away, Vector3.UnitY)).Unit();
        var to = tottle.Transform.Position + away * MathF.Min(lack, speed * Time.Delta);
        // Nobody is shoved back into the counter or the cabin.
        tottle.Transform.Position = to with { Z = MathF.Min(to.Z, MathF.Max(agentBounds.ZMax, tottle.Transform.Position.Z)) };
        tottle.SteeredAiAgent?.Position = tottle.Transform.Position;
    }
}
