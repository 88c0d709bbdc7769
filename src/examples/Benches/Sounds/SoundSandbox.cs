using Mobbi.Test;

namespace Toybox.Examples;

/// <summary>Developer sandbox for sound playback, with a button for each way to play a sound by ID.</summary>
sealed class SoundSandbox : SubScene
{
    protected override void Build()
    {
        Add(new LandBackdrop(Pattern.Grass(), Skyline.Hills()));
        Add(Toy.Animal("dog"), new(0, 0, -3), yaw: 180, scale: 1.5f);
        var test = Add<AudioAssetTest>();
        test.audioAsset = new SoundBank(this)
            .MapLoop(AudioAssetTest.LoopingMusic, sound: "mus_springup_loop")
            .MapRandom(AudioAssetTest.RandomClip, ["cow_moo", "duck_quack", "dog_bark"])
            .MapSequence(AudioAssetTest.SequentialClip, ["brick_click", "splash", "door_open"])
            .Map(AudioAssetTest.OneshotClip, sound: "play_harp")
            .Map(AudioAssetTest.PitchedClip, sound: "pop");

        var screen = this.AddScreen();
        AddRow(-40, Palette.Ocean, ("Loop", test.PlayLoop), ("Stop", test.StopLoop), ("Pause", test.PauseLoop));
        AddRow(-150, Palette.Leaf, ("Random", test.PlayRandom), ("In turn", test.PlaySequential), ("Once", test.PlayOneShot),
            ("Pitched", test.PlayPitched));

        void AddRow(float y, Colour colour, params (string Name, Action Act)[] buttons)
        {
            foreach (var (i, (name, action)) in buttons.Index())
                screen.AddTextButton(name, name, colour, new(210, 90), new((i - (buttons.Length - 1) / 2f) * 230, y),
                    new(.5f, 1)).Clicked += action;
        }
    }
}
