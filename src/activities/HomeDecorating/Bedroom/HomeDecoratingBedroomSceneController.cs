namespace Mobbi.HomeDecorating;

/// <summary>Runs the bedroom: a child who does nothing is greeted, and shown what the wall can do.</summary>
public sealed class HomeDecoratingBedroomSceneController : AbstractSceneController<HomeDecoratingBedroomSceneController>
{
    public HomeDecoratingBedroomTottle wrennaBedroomTottle = null!;

    /// <summary>Where she can be put.</summary>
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
