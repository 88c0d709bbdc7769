namespace Mobbi.SchoolDays;

/// <summary>
/// Collision handler that makes figures in the yard step aside for each other, but not for the dog: it never moves away, so the figures
/// would dodge it again and again. Figures that wait off the screen stay where they are, because a step aside could bring them into view.
/// </summary>
sealed class FigureCollisionHandler_BELL : FigureCollisionHandler
{
    protected override bool ShouldFleeOnCollision(MobbiTottle other) =>
        base.ShouldFleeOnCollision(other) && other is not AssistDog_BELL && this.Require<Tottle_BELL>().IsOnScene;
}
