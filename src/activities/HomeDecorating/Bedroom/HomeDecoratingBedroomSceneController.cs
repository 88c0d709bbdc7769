namespace Mobbi.HomeDecorating;

/// <summary>Controller of the bedroom. When the player is idle, the girl greets the player and some bricks of the wall flash.</summary>
public sealed class HomeDecoratingBedroomSceneController : AbstractSceneController<HomeDecoratingBedroomSceneController>
{
    public HomeDecoratingBedroomTottle wrennaBedroomTottle = null!;

    /// <summary>Attach points on which the player can put the girl.</summary>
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
