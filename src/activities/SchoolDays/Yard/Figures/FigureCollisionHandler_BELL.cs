namespace Mobbi.SchoolDays;

/// <summary>
/// Collision handler that makes figures in the yard step aside for each other. The dog is ignored because it does not move, so that figures
/// would step aside for it again and again. Figures that wait off the screen are ignored because they could become visible.
/// </summary>
sealed class FigureCollisionHandler_BELL : FigureCollisionHandler
{
    protected override bool ShouldFleeOnCollision(MobbiTottle other) =>
        base.ShouldFleeOnCollision(other) && other is not AssistDog_BELL && this.Require<Tottle_BELL>().IsOnScene;
}
