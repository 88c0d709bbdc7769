namespace Mobbi.SoundsOfSummer.Tests;

/// <summary>
/// Automated playthrough of the beach: plays a tune on the keys, tries all three instruments, and puts a figure on the keys.
/// </summary>
sealed class BeachRound() : Round("SoundsOfSummer/Beach")
{
    protected override void Play()
    {
        var selector = Require<SUMM_Instrument_Selector>();
        var mirel = Require<SceneController_SUMM>().Mirel;
        foreach (int note in new[] { 0, 2, 4, 7 })
        {
            var sounded = ListenFor($"xylophone_0{note + 1}_");
            var played = selector.keyMode == KeyMode.xylophone ? sounded : ListenFor($"_0{note + 1}_{selector.keys[note].keyName}_");
            Until("the key sounds", played, () => Tap(selector.keys[note]));
            if (note is 0 or 4) Show("A tune");
        }
        foreach (var instrument in selector.instrument)
        {
            Until($"it sounds like the {instrument.Name}", () => selector.keyMode == (KeyMode)instrument.id
                && selector.IsPlayingScale, () =>
            {
                if (CanTouch(instrument)) Tap(instrument);
                else Wait(.2f);
            });
            Wait(.3f);
            Show(instrument.Name!);
            WaitUntil("all keys have had their turn", () => !selector.IsPlayingScale);
        }
        foreach (int note in new[] { 2, 6 })
        {
            var key = selector.keys[note];
            Until("she stands on the key", () => key.attachPoint.Attached == mirel, () =>
            {
                if (CanTouch(mirel)) Drag(mirel, onto: key.attachPoint);
                Wait(.2f);
            });
            Show("She stands on it");
        }
        var home = selector.keys[0].originalAttachPoint;
        Reward("she hops home", () => home.Attached == mirel);
    }
}
