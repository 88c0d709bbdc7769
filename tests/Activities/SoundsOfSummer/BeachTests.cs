namespace Mobbi.SoundsOfSummer.Tests;

public sealed class BeachTests
{
    readonly Play play;

    public BeachTests()
    {
        SoundsOfSummerSet.Register();
        play = Play.Open(PlaySet.WayTo("SoundsOfSummer/Beach")).Run(2);
    }

    static SceneController_SUMM Beach => SceneController_SUMM.Instance;

    [Fact]
    public void Each_press_takes_the_next_recording_of_the_note()
    {
        var key = Beach.Instrument_Selector.keys[4];
        List<string> notes = [];
        for (int i = 0; i < 5; i++)
        {
            notes.Add(key.NextSound[^4..]);
            key.PressKey();
        }
        Assert.Equal(["G_02", "G_03", "G_04", "G_01", "G_02"], notes);

        Beach.Instrument_Selector.UpdateKeyMode((int)KeyMode.steeldrum);
        for (int i = 0; i < 7; i++) key.PressKey();
        Assert.Equal("sfx_sosu_musicalnotes_steeldrum_05_G_010", key.NextSound);
    }

    [Fact]
    public void Whoever_stands_on_a_key_stays_for_three_seconds_after_its_last_note()
    {
        var key = Beach.Instrument_Selector.keys[2];
        Beach.Mirel.Rest();
        key.attachPoint.Attach(Beach.Mirel);
        play.Run(2);
        key.PressKey();
        play.Run(2.5f);
        Assert.Equal(Beach.Mirel, key.attachPoint.Attached);

        play.Run(2);
        Assert.Equal(Beach.Mirel, key.originalAttachPoint.Attached);
    }
}
