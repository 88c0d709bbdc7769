using static Mobbi.DoctorDoctor.Tests.PracticeSession;

namespace Mobbi.DoctorDoctor.Tests;

public sealed class EyeTestTests
{
    [Fact]
    public void A_player_who_only_taps_wrong_pictures_in_the_eye_test_gets_a_hint()
    {
        var (play, test) = OpenCheck<CheckupEyeTestController>();
        play.WaitUntil(() => test.ActivePromptIconIDType is not null).Wait(1);
        bool hasHint = false;
        test.option.OnTimeout += () => hasHint = true;

        for (int guess = 0; guess < 20 && !hasHint; guess++)
        {
            play.Tap(PixelOf(test.icons.First(icon => !icon.IsRequested).Transform));
            Assert.True(Sound.IsPlaying("sfx_boing_small"));
            play.Wait(1);
        }

        Assert.True(hasHint);
    }

    [Fact]
    public void A_picture_in_the_eye_test_that_is_quickly_tapped_twice_keeps_its_colour()
    {
        var (play, test) = OpenCheck<CheckupEyeTestController>();
        play.WaitUntil(() => test.ActivePromptIconIDType is not null).Wait(1);
        var picture = test.icons.First(icon => icon.IsWanted);

        play.Tap(PixelOf(picture.Transform)).Tap(PixelOf(picture.Transform));
        Assert.True(picture.IsActive);

        play.Wait(1).Tap(PixelOf(picture.Transform));
        Assert.False(picture.IsActive);
    }
}
