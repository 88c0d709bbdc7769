namespace Mobbi.HomeDecorating;

/// <summary>
/// Controller of the bedroom scene. When the player is idle, the girl in the bedroom greets the player, and some bricks of the wall flash.
/// </summary>
public sealed class HomeDecoratingBedroomSceneController : AbstractSceneController<HomeDecoratingBedroomSceneController>
{
    public HomeDecoratingBedroomTottle wrennaBedroomTottle = null!;

    /// <summary>Attach points on which the player can put the girl in the bedroom.</summary>
    public List<AttachPoint> propsAttachPoints = [];

    public HomeDecoratingColorWallSystem colorWall = null!;

    public override void HandleTimeOut()
    {
        wrennaBedroomTottle.GreetUser();
        colorWall.InviteToPlay();
    }

    protected override void OnStarted()
    {
        wrennaBedroomTottle.AddAttachPoints(propsAttachPoints);
        base.OnStarted();
    }
}
