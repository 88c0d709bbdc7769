using Toybox.Synth;
using static Toybox.Synth.Curve;

namespace Toybox.Toys.Sounds;

/// <summary>Synthesises the sounds of paper, cards and pens.</summary>
static class PaperSounds
{
    /// <summary>Generates the sound of a page being turned.</summary>
    public static Audio Page(SoundRequest request)
    {
        const double SwishSeconds = .3;
        var rustle = RustleSounds.Rustle(new("leaves_small", request.Take)) * .8;
        var frequency = Exponential((0, 800), (.2, 2300), (SwishSeconds, 1100));
        var swish = Noise.Pink(SwishSeconds, request.Random).BandPass(frequency, resonance: 1.1) * FadeInOut(.16, .05) * .7;
        var thud = Noise.Pink(.06, request.Random).LowPass(1600) * Decay(.07, attackSeconds: .002);
        var tap = Material.Skin.Hit(480, hardness: .4, decayFactor: .3) * .4;
        return rustle + swish + (thud + tap).Delayed(.29);
    }

    /// <summary>Generates the flick of a card or photo, or three flicks if cards are dealt or swept away.</summary>
    public static Audio Card(SoundRequest request)
    {
        int count = request.HasAny("deal", "sweep", "away") ? 3 : 1;
        return Audio.Sequence(count, interval: .08, i => Flick(1 + .08 * i));

        Audio Flick(double pitch)
        {
            const double Seconds = .1;
            var frequency = Exponential((0, 800 * pitch), (.05, 2000 * pitch), (Seconds, 1100 * pitch));
            var air = Noise.Pink(Seconds, request.Random).BandPass(frequency, resonance: 1.6) * FadeInOut(.03, .05);
            var snap = Material.Plastic.Hit(900 * pitch, hardness: .25) * .25;
            return air + snap.Delayed(.06);
        }
    }

    /// <summary>Generates the sound of a sticker being pressed on, followed by the sound of the object that it shows, if any.</summary>
    public static Audio Sticker(SoundRequest request)
    {
        var paper = Noise.Pink(.07, request.Random).LowPass(1400) * Decay(.08, attackSeconds: .006) * .9;
        var pop = TapSounds.Pop(seconds: .07, startPitch: 380, endPitch: 720) * .6;
        var note = Material.Marimba.Hit(Pitch.FromPentatonicStep((int)(request.Random.Next() * 6)), hardness: .4, decayFactor: .6) * .5;
        var pat = paper + pop + note.Delayed(.06);
        var pictureSound = CreatePictureSound(request.Name);
        return pictureSound is null ? pat : pat + pictureSound.Delayed(.12);
    }

    public static Audio Pen(SoundRequest request)
    {
        var strokes = Audio.Sequence(15, interval: .13, _ => Stroke());
        bool isLoop = request.IsLoop || request.Has("start");
        return isLoop
            ? strokes.CutTo(1.82).MakeLoop(fadeSeconds: .1)
            : strokes.CutTo(.5) * FadeInOut(.01, .05);

        // Generates the sound of a single stroke. The strokes of a pencil vary in length, and those of a brush do not.
        Audio Stroke()
        {
            var paper = Noise.Pink(request.Random.Range(.05, .13), request.Random);
            return paper.BandPass(request.Random.Range(1600, 2600), resonance: 1.6) * FadeInOut(.02, .03);
        }
    }

    /// <summary>Returns the sound of the object that a sticker shows, or null if no recipe matches the sticker's name.</summary>
    static Audio? CreatePictureSound(SoundName stickerName)
    {
        const double PictureLoudness = -30;
        var request = new SoundRequest(stickerName.Text.Replace("sticker", ""));
        var recipe = RecipeBook.Find(request.Name);
        return recipe.IsFallback ? null : Loudness.Normalize(recipe.Generate(request), PictureLoudness);
    }
}
