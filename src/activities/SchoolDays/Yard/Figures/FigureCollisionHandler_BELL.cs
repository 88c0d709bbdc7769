namespace Mobbi.SchoolDays;

/// <summary>
/// Makes figures in the yard step aside for each other. They ignore the dog, because it never moves away and they would dodge it endlessly.
/// Off-screen figures stay put, so that they do not step into view.
/// </summary>
sealed class FigureCollisionHandler_BELL : FigureCollisionHandler
{
    protected override bool ShouldFleeOnCollision(MobbiTottle other) =>
        base.ShouldFleeOnCollision(other) && other is not AssistDog_BELL && this.Require<Tottle_BELL>().IsOnScene;
}
