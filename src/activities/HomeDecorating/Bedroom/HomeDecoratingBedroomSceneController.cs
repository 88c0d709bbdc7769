namespace Mobbi.HomeDecorating;

/// <summary>Bedroom controller. Prompts an idle player: the girl says hello, and some bricks of the paintable wall flash.</summary>
public sealed class HomeDecoratingBedroomSceneController : AbstractSceneController<HomeDecoratingBedroomSceneController>
{
    public HomeDecoratingBedroomTottle wrennaBedroomTottle = null!;

    /// <summary>Attach points that the girl in the bedroom can be dragged to.</summary>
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
