namespace Mobbi.RacingCars;

public sealed class SceneController_TRPY : AbstractSceneController<SceneController_TRPY>
{
    protected override void EnterBegin() { }
    protected override void EnterComplete() { }
    protected override void Leave() { }
}
