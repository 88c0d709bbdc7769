namespace Mobbi.SoundsOfSummer.Tests;

/// <summary>
/// Automated playthrough of the beach: plays a tune on the keys, tries all three instruments, and puts a figure on the keys.
/// </summary>
sealed class BeachPlaythrough() : Playthrough("SoundsOfSummer/Beach")
{
    SUMM_Instrument_Selector selector = null!;
    Tottle_SOSU mirel = null!;

    protected override void Play()
    {
        selector = Require<SUMM_Instrument_Selector>();
        mirel = Require<SceneController_SUMM>().Mirel;
        PlayTune();
        foreach (var instrument in selector.instrument) SelectInstrument(instrument);
        PutMirelOnKey(2);
        PutMirelOnKey(6);
        var home = selector.keys[0].originalAttachPoint;
        WaitForReward("she hops home", () => home.Attached == mirel);
    }

    void PlayTune()
    {
        foreach (int note in new[] { 0, 2, 4, 7 })
        {
            var key = selector.keys[note];
            bool isXylophone = selector.keyMode == KeyMode.xylophone;
            string sound = isXylophone ? $"xylophone_0{note + 1}_" : $"_0{note + 1}_{key.keyName}_";
            var keyHeard = ListenFor(sound);
            RepeatUntil("the key sounds", keyHeard, () => Tap(key));
            if (note is 0 or 4) TakeScreenshot("A tune");
        }
    }

    void SelectInstrument(Instrument instrument)
    {
        bool IsScaleHeard() => selector.keyMode == (KeyMode)instrument.id && selector.IsPlayingScale;
        RepeatUntil($"it sounds like the {instrument.Name}", IsScaleHeard, () =>
        {
            if (CanTouch(instrument)) Tap(instrument);
            else Wait(.2f);
        });
        Wait(.3f);
        TakeScreenshot(instrument.Name!);
        WaitUntil("all keys have had their turn", () => !selector.IsPlayingScale);
    }

    void PutMirelOnKey(int index)
    {
        var attachPoint = selector.keys[index].attachPoint;
        RepeatUntil("she stands on the key", () => attachPoint.Attached == mirel, () =>
        {
            if (CanTouch(mirel)) Drag(mirel, onto: attachPoint);
            Wait(.2f);
        });
        TakeScreenshot("She stands on it");
    }
}
