using Toybox.Synth;
using static Toybox.Synth.Curve;

namespace Toybox.Toys.Sounds;

/// <summary>
/// Functions that generate the sounds of animals from recordings or with a speech synthesiser. A mood in the sound's name, such as "sad" or
/// "happy", changes the pitch and tempo.
/// </summary>
static class AnimalSounds
{
    internal static bool IsSad(SoundName name) =>
        name.HasAny("negative", "untreated", "incorrect", "unhappy", "sad", "crying", "moan", "whine", "whines", "wrong");

    /// <summary>
    /// Synthesises the call of an animal. A mood in the sound's name changes the call: for example, a happy animal calls twice, and a
    /// crying one sobs first.
    /// </summary>
    /// <param name="sounds">Phonemes of the call.</param>
    /// <param name="pitches">Melody of the call, in semitones above the pitch of the voice.</param>
    internal static Audio Call(SoundName name, SpeechVoice voice, string sounds, double seconds, params double[] pitches)
    {
        if (IsYoung(name)) voice = voice with { Pitch = voice.Pitch * 1.5, FormantScale = voice.FormantScale * 1.25 };
        if (name.Has("oops")) return voice.Call(sounds, seconds: .2, pitches: [5, 5])
            .FollowedBy(voice.Call(sounds, seconds: .4, pitches: [1, 1, -1]), gap: .08);
        if (name.Has("passive")) return voice.Call("m@", seconds: .45, pitches: [2, 1, 7]);
        if (name.Has("naseous")) return voice.Call("bluAe", seconds: .7, pitches: [0, 2, -5]);

        var (pitchShift, stretch) = GetMood(name);
        if (pitchShift > 0) return CallOnce(seconds * .6, 0).FollowedBy(CallOnce(seconds * .8, 3), gap: .06);
        if (!name.Has("crying")) return CallOnce(seconds * stretch, 0);
        var sobs = Audio.Sequence(2, interval: .24, _ => voice.Call(sounds, seconds: .15, pitches: [6, 3]) * .8);
        return sobs.FollowedBy(CallOnce(seconds * 1.5, 2), gap: .06);

        Audio CallOnce(double length, double transposition)
        {
            // The mood changes the end of the melody more than its beginning.
            double last = pitches.Length - 1;
            return voice.Call(sounds, length, [.. pitches.Select((pitch, i) => pitch + transposition + pitchShift * (i / last - .4))]);
        }
    }

    /// <summary>Returns the recording of a real animal. Its speed, and thus its pitch, is adjusted to the animal's age and mood.</summary>
    internal static Audio FromRecording(SoundName name, string animal, double speed = 1)
    {
        double youngSpeed = speed * (IsYoung(name) ? 1.35 : 1);
        return RecordedSound.CreateAudio(name, animal, youngSpeed * Math.Pow(2, GetMood(name).PitchShift / 12));
    }

    // Farm animals and pets

    public static Audio Cow(SoundName name) => FromRecording(name, "cow");

    /// <summary>Returns the recording of a sheep, without its shrill high frequencies.</summary>
    public static Audio Sheep(SoundName name) => FromRecording(name, "sheep").LowPass(1900);

    public static Audio Goat(SoundName name)
    {
        var goat = new SpeechVoice { Pitch = 360, Age = 1.5, Tremolo = (12, .6), Roughness = .15 };
        return Call(name, goat, "meAe", seconds: .65, pitches: [2, 3, 1, -2]);
    }

    /// <summary>Generates the sound of a pig: two grunts through the nose.</summary>
    public static Audio Pig(SoundName name)
    {
        var nose = new SpeechVoice { Pitch = IsYoung(name) ? 150 : 95, Age = 1, Breathiness = .5, Roughness = .5, CutoffFrequency = 1400 };
        var (pitchShift, stretch) = GetMood(name);
        return nose.Say(
            new("oI", Seconds: .15 * stretch, StartPitch: 0, EndPitch: 6 + pitchShift),
            new(".", Seconds: .05, StartPitch: 0, EndPitch: 0),
            new("oI", Seconds: .2 * stretch, StartPitch: -1, EndPitch: 5 + pitchShift, Loudness: .9));
    }

    public static Audio Dog(SoundName name)
    {
        if (name.Has("panting")) return Pant(name);
        if (name.HasAny("snuffle", "sniff*", "grunt*")) return Snuffle(name);
        double pitch = name.HasAny("pug*", "*pug") ? 330 : 250;
        var dog = new SpeechVoice { Pitch = pitch, Age = 1.2, Breathiness = .2, Roughness = .25, CutoffFrequency = 2200, Vibrato = 0 };
        if (IsSad(name)) return dog.Call("mu", seconds: .6, pitches: [6, 10, 7, 3]);
        if (name.Has("growl")) return (dog with { Pitch = 120, Tremolo = (26, .5) }).Call("rRR", seconds: .7, pitches: [0, 1, -1]);
        return Woof(0) + (Woof(1) * .85).Delayed(.24);

        Audio Woof(double step) => dog.Call("bAou", seconds: .15, pitches: [step, step + 6, step + 2, step - 7]);
    }

    /// <summary>Generates the sound of a wet dog shaking itself, with drops and flapping ears that slow down.</summary>
    public static Audio Shake(SoundName name)
    {
        const int Flaps = 14;
        var flaps = Audio.Mix(Enumerable.Range(0, Flaps).Select(i => (i * (.07 + .0015 * i), Flap(i))));
        var drops = Audio.Sequence(3, interval: .3, take => WaterSounds.Splat(new("splat", take)) * .25);
        return flaps + drops.Delayed(.35);

        Audio Flap(int i)
        {
            var air = Noise.Pink(.07, name.Random).BandPass(i % 2 == 0 ? 1100 : 700, resonance: 1.2) * Decay(.09, attackSeconds: .008);
            var ear = Material.Skin.Hit(420, hardness: .3, decayFactor: .25) * .3;
            return (air + ear) * Math.Sin(Math.PI * (i + 1.5) / 16);
        }
    }

    public static Audio Cat(SoundName name)
    {
        if (name.HasAny("purr*", "snore", "snoring")) return Purr(name);
        var cat = new SpeechVoice { Pitch = 520, Age = 2, FormantScale = 1.05, Breathiness = .1, CutoffFrequency = 2200 };
        return Call(name, cat, "miAou", seconds: .62, pitches: [0, 5, 4, -3]);
    }

    public static Audio Duck(SoundName name)
    {
        double pitch = IsYoung(name) ? 420 : 235;
        var duck = new SpeechVoice { Pitch = pitch, Age = 1.6, Roughness = .45, CutoffFrequency = 3200, Vibrato = 0, Breathiness = .12 };
        if (IsSad(name)) return duck.Call("gAAo", seconds: .55, pitches: [2, 1, -7]);
        double pitchShift = GetMood(name).PitchShift;
        return duck.Say(
            new("gAA", Seconds: .15, StartPitch: 3 + pitchShift, EndPitch: -1),
            Syllable.Pause(.05),
            new("gAA", Seconds: .13, StartPitch: 2 + pitchShift, EndPitch: -2, Loudness: .8),
            Syllable.Pause(.04),
            new("gAA", Seconds: .11, StartPitch: 1 + pitchShift, EndPitch: -3, Loudness: .6));
    }

    public static Audio Chicken(SoundName name)
    {
        var hen = new SpeechVoice { Pitch = 430, Age = 2, Roughness = .15, CutoffFrequency = 2400, Breathiness = .1 };
        double pitchShift = GetMood(name).PitchShift;
        return hen.Say(
            new("b@", Seconds: .09, StartPitch: -2, EndPitch: 1),
            Syllable.Pause(.07),
            new("b@", Seconds: .09, StartPitch: -2, EndPitch: 1, Loudness: .8),
            Syllable.Pause(.06),
            new("b@", Seconds: .08, StartPitch: -1, EndPitch: 2, Loudness: .8),
            new("gAA", Seconds: .28, StartPitch: 3 + pitchShift, EndPitch: 8 + pitchShift));
    }

    /// <summary>Generates a loop of several clucking hens.</summary>
    public static Audio HenYard(SoundName name)
    {
        var hens = Audio.Sequence(6, interval: .8, _ => Cluck().Delayed(name.Random.Range(0, .3)));
        return (hens + Audio.Silence(5.2)).MakeLoop(fadeSeconds: .05);

        Audio Cluck()
        {
            double pitch = name.Random.Range(360, 480);
            var hen = new SpeechVoice { Pitch = pitch, Age = 2, Roughness = .15, CutoffFrequency = 2200, Breathiness = .1 };
            int count = 2 + (int)(name.Random.Next() * 3);
            return Audio.Sequence(count, interval: .17, i => hen.Say(new Syllable("b@", Seconds: .09, StartPitch: -2, EndPitch: i % 2)))
                * name.Random.Range(.4, 1);
        }
    }

    public static Audio Rooster(SoundName name)
    {
        var rooster = new SpeechVoice { Pitch = 520, Age = 2.2, CutoffFrequency = 2600, Roughness = .08, Breathiness = .08 };
        return rooster.Say(
            new("ko", Seconds: .14, StartPitch: 0, EndPitch: 2),
            new("k@", Seconds: .1, StartPitch: 3, EndPitch: 3),
            new("du", Seconds: .16, StartPitch: 5, EndPitch: 7),
            new("dl@", Seconds: .14, StartPitch: 5, EndPitch: 4),
            new("duuu", Seconds: .9, StartPitch: 8, EndPitch: 1));
    }

    public static Audio Horse(SoundName name) => FromRecording(name, "horse", name.Has("pony") ? 1.15 : 1).LowPass(1900);

    /// <summary>Generates the sound of a horse snorting through soft lips.</summary>
    public static Audio HorseSnort(SoundName name)
    {
        var lips = FadeInOut(.04, .35).WithVibrato(24, depth: .9);
        return Noise.Pink(.6, name.Random).BandPass(Exponential((0, 1300), (.6, 700)), resonance: .9) * lips;
    }

    /// <summary>Generates the sound of a donkey: two brays, each with a high breath in and a low breath out.</summary>
    public static Audio Donkey(SoundName name)
    {
        var donkey = new SpeechVoice { Pitch = 300, Age = 1, Roughness = .4, CutoffFrequency = 3000, Breathiness = .25 };
        var breathIn = donkey.Call("hii", seconds: .34, pitches: [9, 12, 11]);
        var breathOut = donkey.Call("hAAo", seconds: .36, pitches: [-4, -2, -6]);
        return Audio.Sequence(2, interval: .78, _ => breathIn.FollowedBy(breathOut, gap: .04));
    }

    public static Audio Unicorn(SoundName name) => RewardSounds.Sparkle(new("sparkle", name.Take)) + (Horse(name) * .6).Delayed(.45);

    public static Audio Llama(SoundName name)
    {
        // A hum through the nose, with a rising pitch like a question.
        var llama = new SpeechVoice { Pitch = 300, Age = 1.3, Tremolo = (7, .25), Breathiness = .05, CutoffFrequency = 1500 };
        return Call(name, llama, "mIIm", seconds: .62, pitches: [0, -1, 3, 7]);
    }

    // Wings and insects

    public static Audio Wings(SoundName name)
    {
        int count = name.IsLoop ? 17 : 5;
        var flaps =
            Audio.Sequence(count, interval: .125, i => Noise.Pink(.1, name.Random).LowPass(i % 2 == 0 ? 1100 : 750) * FadeInOut(.03, .06));
        return name.IsLoop ? flaps.CutTo(2.1).MakeLoop(fadeSeconds: .1) : flaps;
    }

    /// <summary>Generates the sound of a flock of small birds taking off together.</summary>
    public static Audio Flock(SoundName name)
    {
        var wings = Wings(name);
        var moreWings = Wings(name) * .7;
        var song = BirdSounds.Song(name) * .6;
        var moreSong = BirdSounds.Song(name) * .4;
        return wings + moreWings.Delayed(.19) + song.Delayed(.05) + moreSong.Delayed(.42);
    }

    public static Audio Bee(SoundName name)
    {
        if (name.IsLoop)
        {
            var steadyPitch = Curve.Constant(Oscillator.RoundToWholeCycles(196, seconds: 2)).WithVibrato(1.5, depth: .05);
            return Buzz(2.25, steadyPitch).MakeLoop();
        }
        var pitch = Exponential((0, 185), (.3, 247), (.7, 208)).WithVibrato(9, depth: .03);
        return Buzz(.7, pitch) * FadeInOut(.06, .2);

        static Audio Buzz(double seconds, Curve pitch) =>
            Oscillator.Saw(seconds, pitch).LowPass(1300, resonance: .9) * Curve.Constant(.7).WithVibrato(26, depth: .25);
    }

    // Animals of the forest

    /// <summary>Generates the sound of a forest with a cuckoo, a woodpecker and small birds.</summary>
    public static Audio Forest(SoundName name)
    {
        var cuckoo = Coo(79, seconds: .16) + Coo(76, seconds: .28).Delayed(.27);
        var woodpecker = Audio.Sequence(9, interval: .055, i => Material.Wood.Hit(820, hardness: .4, decayFactor: .15) * (.5 - .04 * i));
        var smallBirds = BirdSounds.Song(name) * .5;
        return (smallBirds + cuckoo.Delayed(.5) + (cuckoo * .7).Delayed(1.4) + woodpecker.Delayed(2.2)).Reverb(amount: .35, seconds: .6);

        static Audio Coo(int key, double seconds) =>
            Oscillator.WarmSine(seconds, Pitch.FromMidiKey(key), overtones: .2) * FadeInOut(.03, .1) * .5;
    }

    public static Audio Frog(SoundName name)
    {
        var frog = new SpeechVoice { Pitch = 165, Age = 1, Roughness = .3, Tremolo = (42, .7), CutoffFrequency = 1800 };
        return frog.Say(
            new("rI", Seconds: .12, StartPitch: 0, EndPitch: 4),
            new("be", Seconds: .2, StartPitch: 5, EndPitch: 1));
    }

    public static Audio Owl(SoundName name)
    {
        var owl = new SpeechVoice { Pitch = 330, Age = 1.5, Breathiness = .2 };
        return owl.Say(
            new("hu", Seconds: .2, StartPitch: 0, EndPitch: 1),
            new(".", Seconds: .12, StartPitch: 0, EndPitch: 0),
            new("huuu", Seconds: .55, StartPitch: 2, EndPitch: -1)).Reverb(amount: .25);
    }

    public static Audio Mouse(SoundName name)
    {
        var squeak = Oscillator.Sine(.07, Exponential((0, 1700), (.035, 2300), (.07, 1900))) * FadeInOut(.015, .03);
        return Audio.Sequence(3, interval: .12, _ => squeak);
    }

    public static Audio Squirrel(SoundName name)
    {
        bool isWrong = name.Has("incorrect");
        var pitch = Exponential((0, 1250), (.05, isWrong ? 800 : 1700));
        var chirp = Oscillator.WarmSine(seconds: .05, pitch, overtones: .5) * FadeInOut(.008, .025);
        var click = Material.Wood.Hit(900, hardness: .3, decayFactor: .15) * .3;
        return Audio.Sequence(isWrong ? 2 : 5, interval: .09, _ => chirp + click);
    }

    public static Audio Rabbit(SoundName name)
    {
        var rabbit = new SpeechVoice { Pitch = 620, Age = 2.4, Breathiness = .15 };
        return Snuffle(name) * .6 + (Call(name, rabbit, "mi", seconds: .16, pitches: [0, 4, 2]) * .7).Delayed(.5);
    }

    public static Audio Fox(SoundName name)
    {
        var fox = new SpeechVoice { Pitch = 470, Age = 1.9, Roughness = .12, Breathiness = .1, CutoffFrequency = 2400 };
        double pitchShift = GetMood(name).PitchShift;
        return fox.Say(
            new("yI", Seconds: .1, StartPitch: 2, EndPitch: 8 + pitchShift),
            Syllable.Pause(.06),
            new("yI", Seconds: .09, StartPitch: 3, EndPitch: 9 + pitchShift, Loudness: .85),
            Syllable.Pause(.05),
            new("yAo", Seconds: .2, StartPitch: 5, EndPitch: 1 + pitchShift, Loudness: .8));
    }

    // Animals of the savannah and the ice

    /// <summary>Generates the bark of a zebra, with five short syllables.</summary>
    public static Audio Zebra(SoundName name)
    {
        var zebra = new SpeechVoice { Pitch = 430, Age = 1.4, Roughness = .2, CutoffFrequency = 2800, Breathiness = .15 };
        var breathIn = zebra.Call("kwA", seconds: .13, pitches: [0, 8]);
        var breathOut = zebra.Call("hA", seconds: .1, pitches: [5, -1]);
        return Audio.Mix([(0, breathIn), (.16, breathOut), (.42, breathIn), (.57, breathOut), (.7, breathOut)]);
    }

    public static Audio Elephant(SoundName name)
    {
        if (name.Has("snoring")) return PeopleSounds.Snore(name);
        var elephant = new SpeechVoice { Pitch = 330, Age = .7, Roughness = .2, CutoffFrequency = 2600, Breathiness = .12, Vibrato = .5 };
        var trumpeting = Call(name, elephant, "puuAA", seconds: .85, pitches: [-4, 4, 7, 5, 2]);
        var air = Noise.Pink(.7, name.Random).BandPass(900, resonance: 1.5) * FadeInOut(.1, .3) * .12;
        return trumpeting + air;
    }

    /// <summary>Generates the sound of a hippo or rhino: three deep grunts.</summary>
    public static Audio Hippo(SoundName name)
    {
        var belly = new SpeechVoice { Pitch = 105, Age = .2, Roughness = .35, Breathiness = .2, CutoffFrequency = 1100 };
        var (pitchShift, stretch) = GetMood(name);
        return belly.Say(
            new("ho", Seconds: .2 * stretch, StartPitch: 2, EndPitch: 5 + pitchShift),
            Syllable.Pause(.08),
            new("ho", Seconds: .17 * stretch, StartPitch: 1, EndPitch: 3 + pitchShift, Loudness: .9),
            Syllable.Pause(.07),
            new("ho", Seconds: .15 * stretch, StartPitch: 0, EndPitch: 1 + pitchShift, Loudness: .75));
    }

    /// <summary>Generates the sound of a crocodile: two snaps of the jaws and a growl.</summary>
    public static Audio Crocodile(SoundName name)
    {
        var firstSnap = Material.Wood.Hit(430, hardness: .8) * .7;
        var secondSnap = Material.Wood.Hit(360, hardness: .8) * .8;
        var throat = new SpeechVoice { Pitch = 95, Age = 0, Roughness = .5, Breathiness = .1, CutoffFrequency = 1200, Tremolo = (30, .5) };
        var growl = Call(name, throat, "rO", seconds: .5, pitches: [0, 3, -2]) * .7;
        return firstSnap + secondSnap.Delayed(.16) + growl.Delayed(.3);
    }

    /// <summary>Generates the sound of a snake: three hisses and a rattling tail.</summary>
    public static Audio Snake(SoundName name)
    {
        var hisses = Hiss(.12).FollowedBy(Hiss(.12), gap: .04).FollowedBy(Hiss(.6), gap: .04);
        var rattle = Audio.Sequence(11, interval: .045, i => Material.Wood.Hit(2300, hardness: .7, decayFactor: .06) * (.15 + .05 * i));
        return hisses + rattle.Delayed(.5);

        Audio Hiss(double seconds) =>
            Noise.Pink(seconds, name.Random).BandPass(3300, resonance: 1.5).LowPass(5000) * FadeInOut(seconds * .3, seconds * .5);
    }

    public static Audio Penguin(SoundName name)
    {
        var penguin = new SpeechVoice { Pitch = 300, Age = 1.8, Roughness = .35, CutoffFrequency = 2200, Tremolo = (22, .3) };
        var answering = new SpeechVoice { Pitch = 310, Age = 1.8, Roughness = .35, Tremolo = (22, .3) };
        return Call(name, penguin, "AA", seconds: .22, pitches: [0, 5, 1])
            .FollowedBy(Call(name, answering, "Ae", seconds: .26, pitches: [2, 6, 0]), gap: .06);
    }

    // Imaginary creatures

    /// <summary>Generates the voice of a friendly ghost.</summary>
    public static Audio Ghost(SoundName name)
    {
        var ghost = new SpeechVoice { Pitch = 340, Age = 1.2, Breathiness = .25, Vibrato = .7 };
        return ghost.Call("huuiuu", seconds: 1.2, pitches: [-3, 4, 9, 10, 4, -4]).Reverb(amount: .35, seconds: .6);
    }

    /// <summary>Generates the speech of an alien. The pitch depends on the number or colour in the sound's name.</summary>
    public static Audio Alien(SoundName name)
    {
        var alien = new SpeechVoice { Pitch = 260 * Math.Pow(2, name.Number / 9.0), Age = 2.2, Vibrato = 1.2, Breathiness = .05 };
        double endPitch = name.Has("wrong") ? -5 : 9;
        return alien.Say(
            new("bwi", Seconds: .13, StartPitch: 0, EndPitch: 7),
            new("b@", Seconds: .1, StartPitch: 5, EndPitch: 3),
            new("wiu", Seconds: .25, StartPitch: 2, endPitch)).Reverb(amount: .2);
    }

    /// <summary>Returns how the mood in a sound's name changes an animal call.</summary>
    /// <returns>Pitch shift in semitones, and multiplier of the duration.</returns>
    static (double PitchShift, double Stretch) GetMood(SoundName name)
    {
        if (IsSad(name)) return (-4, 1.25);
        if (name.HasAny("yawn", "settle", "tired", "snooze")) return (-3, 1.5);
        return name.HasAny("positive", "treated", "correct", "happy", "reveal") ? (3, .9) : (0, 1);
    }

    static bool IsYoung(SoundName name) => name.HasAny("baby", "calf", "lamb", "piglet", "kitten", "chick", "small");

    static Audio Snuffle(SoundName name)
    {
        var nostrils = FadeInOut(.02, .05).WithVibrato(42, depth: .4);
        return Audio.Sequence(4, interval: .12,
            i => Noise.Pink(.09, name.Random).BandPass(i % 2 == 0 ? 900 : 650, resonance: 1.8) * nostrils);
    }

    static Audio Pant(SoundName name)
    {
        return Audio.Sequence(6, interval: .17, i => i % 2 == 0 ? Breathe(1100) : Breathe(750) * .7);

        Audio Breathe(double pitch) => Noise.Pink(.13, name.Random).BandPass(pitch, resonance: 1.3) * FadeInOut(.04, .06);
    }

    static Audio Purr(SoundName name)
    {
        var throatVolume = Curve.Constant(.5).WithVibrato(24, depth: .85);
        var breathVolume = Curve.Constant(.75).WithVibrato(1, depth: .3);
        var throat = Noise.Pink(2.25, name.Random).LowPass(650, resonance: 1.3) * throatVolume * breathVolume;
        var chest = Oscillator.Sine(seconds: 2.25, 48) * Curve.Constant(.3).WithVibrato(24, depth: .8);
        var purr = throat + chest;
        return name.IsLoop ? purr.MakeLoop() : new Audio(purr.Samples[..Audio.ToSampleCount(1.2 * name.Size)]) * FadeInOut(.15, .3);
    }
}
