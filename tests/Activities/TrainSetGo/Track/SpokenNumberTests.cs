using static Mobbi.TrainSetGo.Tests.RailwayTestScene;
using static Mobbi.TrainSetGo.Tests.TrainRide;

namespace Mobbi.TrainSetGo.Tests;

/// <summary>Tests for the voice that counts from one to five during the train ride.</summary>
public class SpokenNumberTests
{
    static SoundSource NumberVoice => MainScene.numberVOController!.Get<SoundSource>()!;

    [Fact]
    public void Numbers_from_one_to_five_are_spoken_and_do_not_restart_while_they_play()
    {
        var play = OpenAt(OpenSection);
        for (int number = 1; number <= 5; number++) Assert.InRange(CountFramesWhileSpeaking(play, number), 10, 120);
    }

    [Fact]
    public void Other_numbers_are_not_spoken()
    {
        OpenAt(OpenSection);
        MainScene.PlayNumberVO(0);
        MainScene.PlayNumberVO(6);
        Assert.False(NumberVoice.IsPlaying);
    }

    /// <summary>Requests the same spoken number every frame until the voice has finished. Returns the number of frames.</summary>
    static int CountFramesWhileSpeaking(PlaySession play, int number)
    {
        const int MaxFrames = 200;
        MainScene.PlayNumberVO(number);
        Assert.True(NumberVoice.IsPlaying);
        int frames = 0;
        while (NumberVoice.IsPlaying && frames < MaxFrames)
        {
            MainScene.PlayNumberVO(number);
            play.Wait(Time.FrameSeconds);
            frames++;
        }
        return frames;
    }
}
