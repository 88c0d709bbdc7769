namespace Mobbi.SoundsOfSummer;

/// <summary>The beach band: keys as wide as the picture, and one who hops about on them.</summary>
public sealed class SceneController_SUMM : AbstractSceneController<SceneController_SUMM>
{
    /// <summary>Shines only for whoever is here.</summary>
    public SceneObject Sun = null!;

    public Tottle_SOSU Mirel = null!;
    public SUMM_Instrument_Selector Instrument_Selector = null!;

    public override void HandleTransitionIn()
    {
        base.HandleTransitionIn();
        Sun.IsActive = true;
        Instrument_Selector.PrepareKeys();
    }

    public override void HandleTransitionAway()
    {
        base.HandleTransitionAway();
        Sun.IsActive = false;
    }

    public override void HandleTimeOut()
    {
        Mirel.WaveAt(null);
        Instrument_Selector.AnimateAllKeys(Instrument_Selector.keys);
    }
}
