using Mobbi;
using Toybox.Toys.Sounds;

namespace Toybox.Toys.Tests;

public sealed class SoundBankTests
{
    enum AudioId { Door_Open, DrillLoop, Hum }

    sealed class ShedScene : SubScene
    {
        protected override void Build() =>
            new SoundBank(this, ShedSounds.book, $"Sounds {SubSceneIndex}").WithIds<AudioId>().MapLoop(nameof(AudioId.Hum));
    }

    sealed class ShedsActivity : ActivityScene
    {
        protected override void Build() { }
    }

    readonly PlaySession play;
    readonly AudioSourceAsset bank;

    public SoundBankTests()
    {
        ShedSounds.book.Install();
        PlaySet.Register("Sheds", static () => new ShedsActivity(),
            ("One", static () => new ShedScene()), ("Two", static () => new ShedScene()), ("Three", static () => new ShedScene()));
        play = PlaySession.Open("Sheds").Wait(2);
        bank = play.Find<AudioSourceAsset>("Sounds 0");
    }

    [Fact]
    public void Playing_a_sound_returns_its_length() => Assert.Equal(1.5, bank.Play(AudioId.Door_Open), .1);

    [Fact]
    public void Loops_play_until_the_player_leaves_the_scene()
    {
        bank.Play(AudioId.Hum);
        bank.Play(AudioId.DrillLoop);
        play.Wait(12);
        SoundSource[] loops = [bank.GetAudioSource("Hum")!, bank.GetAudioSource("DrillLoop")!];
        Assert.All(loops, loop => Assert.True(loop.IsPlaying));

        play.Tap("Right arrow").Wait(3);
        Assert.All(loops, loop => Assert.False(loop.IsPlaying));
    }

    [Fact]
    public void Sound_bank_is_silent_until_the_player_returns_to_its_scene()
    {
        play.Tap("Right arrow").Wait(3);
        Assert.Equal(0, bank.Play(AudioId.Hum));
        Assert.Equal(0, bank.Play(3));

        play.Tap("Left arrow").Wait(3);
        bank.Play(AudioId.Hum);
        Assert.True(bank.GetAudioSource("Hum")!.IsPlaying);
    }

    [Fact]
    public void Loop_that_is_started_again_does_not_fade_out()
    {
        bank.Play(AudioId.Hum);
        bank.StopAll(1);
        bank.Play(AudioId.Hum);
        play.Wait(2);
        Assert.True(bank.GetAudioSource("Hum")!.IsPlaying);
    }
}
