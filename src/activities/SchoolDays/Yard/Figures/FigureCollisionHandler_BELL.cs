namespace Mobbi.SchoolDays;

/// <summary>
/// Makes figures in the yard step aside for each other, but not for the dog: it stays where it is, so a figure that returns to its place
/// would have to step aside again and again. Figures that wait off the screen do not move, because they could become visible.
/// </summary>
sealed class FigureCollisionHandler_BELL : FigureCollisionHandler
{
    protected override bool ShouldFleeOnCollision(MobbiTottle other) =>
        base.ShouldFleeOnCollision(other) && other is not AssistDog_BELL && this.Require<Tottle_BELL>().IsOnScene;
}
