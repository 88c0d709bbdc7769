namespace Mobbi.SchoolDays;

/// <summary>
/// Steps aside for everybody but the dog. That stays, so whoever came back to his place would run again and again. Those who wait beside
/// the picture stay there, however close together: one who stepped aside could be seen.
/// </summary>
sealed class FigureCollisionHandler_BELL : FigureCollisionHandler
{
    protected override bool ShouldFleeOnCollision(MobbiTottle other) =>
        base.ShouldFleeOnCollision(other) && other is not AssistDog_BELL && this.Require<Tottle_BELL>().IsOnScene;
}
