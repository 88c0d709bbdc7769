using static Mobbi.PlayHouse.HouseSounds;

namespace Mobbi.PlayHouse;

/// <summary>Assigns the sound clips of the hand-washing game.</summary>
static class HandwashingSounds
{
    /// <summary>Assigns all sound clips of the hand-washing game. Called after its other parts have been built.</summary>
    /// <param name="song">Sound source of the song that plays while the player rubs the hands.</param>
    public static void AddTo(HandwashingController game, SoundSource song)
    {
        game.aSource = game.Add<SoundSource>();
        game.aSourceLoop = game.Add<SoundSource>(static source => source.Loops = true);
        game.activeInteraction = [.. game.panel.steps.Select(static _ => GetClip("progress"))];
        game.interactionSpawn = GetClip("appear");
        game.shineClip = GetClip("sparkle");
        game.clickClip = GetClip("button");
        game.celebration = GetClip("celebration");
        game.starAppear = GetClip("gliss");
        game.panel.promptClip = GetClip("prompt");
        SetVoice(game.handsController, Family.Son);
        SetWaterSounds(game.waterPouring);
        SetBubbleSounds(game.bubbleSpawner, song);
    }

    static void SetVoice(HandsController hands, Appearance kid)
    {
        hands.laughKid = GetVoiceClips(kid, "laugh");
        hands.uhohKid = GetVoiceClip("uh_oh");
        hands.wowKid = GetVoiceClip("wow");
        hands.yayKid = GetVoiceClip("cheer");
        hands.celebration = GetVoiceClip("triumph");
        hands.hiStartClip = GetVoiceClip("hello");
        hands.handsSplash = GetClipVariants("splash");

        SoundClip GetVoiceClip(string line) => GetVoiceClips(kid, line)[0];
    }

    static void SetWaterSounds(WaterPouring water)
    {
        water.waterStart = GetClip("tap_on");
        water.waterLoop = GetClip("water_loop");
        water.waterEnd = GetClip("tap_off");
    }

    static void SetBubbleSounds(BubbleSpawner spawner, SoundSource song)
    {
        spawner.washingSongSource = song;
        spawner.washingSongClips = [GetClip("mus_scrub_loop")];
        spawner.bubbleLoop = GetClip("bubbles_loop");
        spawner.bubbleSpawn = GetClip("blip");
    }
}
