namespace Mobbi.Treehouse;

/// <summary>Jumps of a skater: from the half-pipe onto a deck, from a deck into the half-pipe, and in place.</summary>
sealed class SkaterJumps(Tottle_TRSK skater)
{
    const float JumpTime = .6f;

    static SceneController_TRSK Park => SceneController_TRSK.Instance;

    Transform Transform => skater.Transform;

    public IEnumerator<Wait> JumpInPlace(FigureTask task)
    {
        skater.animationHelper.Position = Transform.Position;
        yield return task.JumpTo(skater.animationHelper, duration: 1);
    }

    public IEnumerator<Wait> JumpToCorrectSortingZone(FigureTask task)
    {
        skater.LeaveLane();
        skater.groundLevel = HalfPipe.DeckFeetHeight;
        yield return Wait.For(TurnAndJumpTo(task, Park.GetCorrectBorderPositionToJump(skater)));
        Sound.PlayIfIdle(SFX.th_skateboard_drop, Transform);
        Sound.PlayIfIdle(VO.character_impact, Transform);
        skater.EnterRegion();
        yield return task.TurnTo(Camera.GetCameraOf(skater).Transform);
    }

    IEnumerator<Wait> TurnAndJumpTo(FigureTask task, Vector3 position)
    {
        yield return task.TurnTo(MoveHelper());
        // Moves the helper again, because it has turned with the skater.
        yield return task.HopTo(MoveHelper, JumpTime);

        Transform MoveHelper()
        {
            skater.animationHelper.Position = position;
            return skater.animationHelper;
        }
    }

    public IEnumerator<Wait> DropInHalfPipe(FigureTask task)
    {
        skater.LeaveRegion();
        var edge = new Vector3(MathF.CopySign(HalfPipe.LipX, Transform.Position.X), skater.groundLevel, Transform.Position.Z);
        yield return Wait.For(TurnAndJumpTo(task, edge));
        skater.StartSkating();
    }
}
