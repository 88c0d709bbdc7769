namespace Mobbi.SoundsOfSummer;

/// <summary>Beach scene controller. The player makes music on a giant keyboard.</summary>
public sealed class SceneController_SUMM : AbstractSceneController<SceneController_SUMM>
{
    public Tottle_SOSU Mirel = null!;
    public SUMM_Instrument_Selector Instrument_Selector = null!;

    protected override void OnStarted()
    {
        base.OnStarted();
        // Mirel is dragged in front of the instruments, and never behind the keys.
        Mirel.DraggingPlane = DragPlane.CreateThrough(Instrument_Selector.Transform.Position);
    }

    public override void HandleTransitionIn()
    {
        base.HandleTransitionIn();
        Instrument_Selector.PreloadKeySounds();
    }

    public override void HandleTimeOut()
    {
        Mirel.WaveAtCamera();
        Instrument_Selector.AnimateAllKeys(Instrument_Selector.keys);
    }
}
