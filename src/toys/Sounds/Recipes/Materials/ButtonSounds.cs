using Toybox.Synth;

namespace Toybox.Toys.Sounds;

/// <summary>Synthesises the sounds of buttons and switches.</summary>
static class ButtonSounds
{
    static readonly Strike pushedButton = new(Material.Plastic, Pitch: 2600, Hardness: .9, DecayFactor: .6, Loudness: .7);
    static readonly Strike releasedButton = new(Material.Plastic, Pitch: 3300, Hardness: .9, DecayFactor: .5, Loudness: .4);

    /// <summary>Generates the sound of a button being pressed and springing back.</summary>
    public static Audio Press(SoundRequest request)
    {
        var note = Material.Marimba.Hit(Pitch.FromPentatonicStep(request.Name.LastNumber % 5 - 2), hardness: .45, decayFactor: .45);
        return note + pushedButton.Play() + releasedButton.Play().Delayed(.07);
    }

    public static Audio Switch(SoundRequest request)
    {
        bool isOn = !request.HasAny("off", "stop", "close", "red");
        return isOn ? Click(1700, 2800) : Click(2300, 1500);

        static Audio Click(double firstPitch, double secondPitch) =>
            Material.Plastic.Hit(firstPitch, hardness: .8) * .7 + Material.Plastic.Hit(secondPitch, hardness: .8).Delayed(.05);
    }
}
