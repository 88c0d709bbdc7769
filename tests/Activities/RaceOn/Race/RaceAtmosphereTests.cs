using Mobbi.Settings;
using Quillmark.Core;

namespace Mobbi.RacingCars.Tests;

public sealed class RaceAtmosphereTests : RaceFixture
{
    [Fact]
    public void Confetti_flies_in_from_the_edges_of_the_screen()
    {
        StartRace();
        play.Wait(2);

        var confetti = race.collectableManager.confettiCelebration;
        Assert.All([confetti.confettiLeft, confetti.confettiCenter, confetti.confettiRight], cannon =>
        {
            var position = Camera.GetCameraOf(race).ToViewport(cannon.Transform.Position);
            Assert.True(position is { X: > -.2f and < 1.2f, Y: > -.2f and < 1.2f }, $"{position}");
        });
    }

    [Fact]
    public void Only_engines_and_cheers_are_heard_if_background_music_is_switched_off()
    {
        ServiceContainer.AddService<SettingsService>(MobbiSettingsService.Instance);
        MobbiSettingsService.Instance.StoreSetting(PreferenceKeys.BackgroundMusic, false);

        StartRace();

        Assert.True(Sound.IsPlaying(Audio_RacingCars.SFX.rem_kids_cheer));
        Assert.False(Sound.IsPlaying(Audio_RacingCars.SFX.rcrs_grandprix_main_loop));
    }

    [Fact]
    public void Spectators_jump_on_their_own_seats()
    {
        const int FrameCount = 300;
        const float FrameSeconds = 1 / 60f;
        var stand = Scenes.FindAll<Bleachers_GPRX>().First(static stand => stand.isOnStartingLine);
        var spectator = stand.crowdBrickHeads[^1].Transform;
        float seatHeight = spectator.LocalPosition.Y;

        float maxJumpHeight = 0;
        for (int frame = 0; frame < FrameCount; frame++)
        {
            play.Wait(FrameSeconds);
            maxJumpHeight = MathF.Max(maxJumpHeight, spectator.LocalPosition.Y - seatHeight);
        }

        Assert.InRange(maxJumpHeight, .05f, .35f);
    }
}
