namespace Toybox.Synth;

/// <summary>
/// Makes a voice as a body does: pulses of air from the cords and a little noise run through the resonances of a mouth
/// that moves from sound to sound.
/// </summary>
sealed class FormantSynth(SpeechVoice speaker)
{
    /// <summary>The mouth's position is worked out 200 times a second.</summary>
    const int FrameLength = Audio.Rate / 200;

    /// <summary>A man's mouth is 17 cm long, a child's a quarter shorter.</summary>
    readonly double size = speaker.FormantScale * Math.Pow(1.17, speaker.Age);
    readonly List<Shape> shapes = [];

    struct Shape
    {
        public double First;
        public double Second;
        public double Third;
        public double Pitch;
        public double Voice;
        public double Breath;
        public double Hiss;
        public double HissPitch;
    }

    public Audio Say(Syllable[] syllables, double[]? pitches = null)
    {
        foreach (var syllable in syllables) Add(syllable, pitches ?? [syllable.StartPitch, syllable.EndPitch]);
        var rest = shapes[^1] with { Voice = 0, Breath = 0, Hiss = 0 };
        for (int i = 0; i < 8; i++) shapes.Add(rest);
        return Speak(SmoothShapes());
    }

    void Add(Syllable syllable, double[] pitches)
    {
        syllable = syllable with { Seconds = syllable.Seconds / speaker.Pace };
        int frames = Math.Max(4, (int)(syllable.Seconds * 200));
        int start = shapes.Count;
        double consonants = syllable.Sounds.Sum(letter => Consonant.Find(letter, out var found) ? found.Seconds : letter == 'h' ? .05 : 0);
        // A hurried syllable hurries its consonants too.
        double hurry = Math.Min(1, .5 * syllable.Seconds / Math.Max(.001, consonants));
        int vowels = syllable.Sounds.Count(letter => Vowel.Has(letter) || letter == '.');
        double vowelSeconds = (syllable.Seconds - consonants * hurry) / Math.Max(1, vowels);
        int middle = -1;
        for (int i = 0; i < syllable.Sounds.Length; i++)
        {
            char letter = syllable.Sounds[i];
            double seconds = vowelSeconds;
            Shape shape;
            if (Consonant.Find(letter, out var consonant))
            {
                seconds = consonant.Seconds * hurry;
                shape = new()
                {
                    First = consonant.First * size, Second = consonant.Second * size, Third = consonant.Third * size,
                    Voice = consonant.Voice, Breath = consonant.Breath, Hiss = consonant.Hiss, HissPitch = consonant.HissPitch,
                };
            }
            else
            {
                char vowel = Vowel.Has(letter) ? letter : syllable.Sounds.Skip(i).FirstOrDefault(Vowel.Has, '@');
                var (first, second, third) = Vowel.Of(vowel, speaker.Age);
                shape = new()
                {
                    First = first * speaker.FormantScale, Second = second * speaker.FormantScale, Third = third * speaker.FormantScale,
                    Voice = 1, Breath = speaker.Breathiness,
                };
                if (letter == 'h')
                {
                    seconds = .05 * hurry;
                    shape.Voice = 0;
                    shape.Breath = .45;
                }
                if (letter == '.')
                {
                    shape.Voice = 0;
                    shape.Breath = 0;
                }
            }
            shape.Voice *= syllable.Loudness;
            shape.Breath *= syllable.Loudness;
            int length = Math.Max(1, (int)Math.Round(seconds * 200));
            int before = middle;
            for (int n = 0; n < length; n++) shapes.Add(shape);
            middle = Vowel.Has(letter) ? shapes.Count - (length + 1) / 2 : -1;
            // One vowel melts into the next on the whole way from middle to middle.
            if (before >= 0 && middle >= 0) BlendShapes(before, middle);
        }
        int count = shapes.Count - start;
        for (int i = 0; i < count; i++)
        {
            double at = (double)i / Math.Max(1, count - 1) * (pitches.Length - 1);
            int left = Math.Min((int)at, pitches.Length - 2);
            double part = at - left;
            double halfTones = pitches.Length < 2 ? pitches[0]
                : pitches[left] + (pitches[left + 1] - pitches[left]) * part * part * (3 - 2 * part);
            shapes[start + i] = shapes[start + i] with { Pitch = speaker.Pitch * Math.Pow(2, speaker.Swing * halfTones / 12) };
        }
    }

    void BlendShapes(int from, int to)
    {
        Shape first = shapes[from];
        Shape last = shapes[to];
        for (int i = from; i < to; i++)
        {
            double part = (double)(i - from) / (to - from);
            shapes[i] = shapes[i] with
            {
                First = first.First + part * (last.First - first.First),
                Second = first.Second + part * (last.Second - first.Second),
                Third = first.Third + part * (last.Third - first.Third),
            };
        }
    }

    /// <summary>A mouth cannot jump: its shape is a running average over 35 ms, its loudness over 15 ms.</summary>
    Shape[] SmoothShapes()
    {
        var soft = new Shape[shapes.Count];
        for (int i = 0; i < soft.Length; i++)
        {
            Shape sum = default;
            for (int n = -3; n <= 3; n++)
            {
                var near = shapes[Math.Clamp(i + n, 0, shapes.Count - 1)];
                sum.First += near.First / 7;
                sum.Second += near.Second / 7;
                sum.Third += near.Third / 7;
                sum.Pitch += near.Pitch / 7;
                if (Math.Abs(n) > 1) continue;
                // Before the first sound there is silence, so that a vowel begins gently.
                if (i + n < 0) continue;
                sum.Voice += near.Voice / 3;
                sum.Breath += near.Breath / 3;
                sum.Hiss += near.Hiss / 3;
            }
            sum.HissPitch = shapes[i].HissPitch;
            soft[i] = sum;
        }
        return soft;
    }

    Audio Speak(Shape[] track)
    {
        var output = new float[track.Length * FrameLength];
        var random = new SeededRandom((uint)(speaker.Pitch * 7 + track.Length));
        var mouth = new Resonance[5];
        var hiss = new Resonance();
        float open = (float)Math.Min(.8, .6 + speaker.Breathiness);
        float soften = (float)(1 - Math.Exp(-Math.Tau * speaker.CutoffFrequency / Audio.Rate));
        float phase = 0;
        float voice = 0;
        float air = 0;
        float drift = 0;
        float weak = 1;
        float flutter = 0;
        float level = 1;
        bool odd = false;
        for (int f = 0; f < track.Length; f++)
        {
            var now = track[f];
            var next = track[Math.Min(f + 1, track.Length - 1)];
            mouth[0].Tune(now.First, 50 + .11 * now.First);
            mouth[1].Tune(now.Second, 60 + .06 * now.Second);
            mouth[2].Tune(now.Third, 80 + .06 * now.Third);
            mouth[3].Tune(3500 * size, 300 * size);
            mouth[4].Tune(Math.Min(9000, 4600 * size), 500 * size);
            if (now.HissPitch > 0) hiss.Tune(now.HissPitch, 1500);
            drift += .2f * ((random.Next() - .5f) * .03f - drift);
            double time = (double)f * FrameLength / Audio.Rate;
            // An open "a" rings far louder than an "i" or "u". People make up for most of that, and so does this.
            double strength = 0;
            for (int harmonic = 1; harmonic <= 6; harmonic++)
            {
                double gain = 1.0 / harmonic;
                for (int r = 0; r < 3; r++) gain *= mouth[r].Gain(harmonic * now.Pitch);
                strength += gain * gain;
            }
            float even = (float)Math.Pow(strength + .05, -.35);
            float step = (float)(now.Pitch * (1 + drift + speaker.Vibrato * .0595 * Math.Sin(Math.Tau * 5.3 * time)) / Audio.Rate);
            for (int i = 0; i < FrameLength; i++)
            {
                float part = (float)i / FrameLength;
                float loud = (float)now.Voice + part * (float)(next.Voice - now.Voice);
                float breath = (float)now.Breath + part * (float)(next.Breath - now.Breath);
                phase += step;
                if (phase >= 1)
                {
                    phase -= 1;
                    odd = !odd;
                    weak = odd ? 1 - (float)speaker.Roughness : 1;
                }
                float pulse = weak * Pulse(phase, step, open);
                voice += soften * (pulse - voice);
                float noise = random.Next() * 2 - 1;
                air += .35f * (noise - air);
                float sound = loud * voice + breath * air * (.6f + .4f * loud * (phase < open ? 1 : 0));
                for (int r = 0; r < mouth.Length; r++) sound = mouth[r].Process(sound);
                level += .002f * (even - level);
                sound *= level;
                if (speaker.Tremolo.Depth > 0)
                {
                    flutter += (float)speaker.Tremolo.Rate / Audio.Rate;
                    sound *= 1 - (float)speaker.Tremolo.Depth * (.5f + .5f * MathF.Cos(MathF.Tau * flutter));
                }
                if (now.Hiss > 0) sound += (float)now.Hiss * hiss.Process(noise) * .2f;
                output[f * FrameLength + i] = sound;
            }
        }
        return new Audio(output).HighPass(Math.Max(60, speaker.Pitch * .5)).LowPass(7500) * Curve.Swell(.004, .03);
    }

    /// <summary>The change of the air's flow in one beat of the cords: it opens slowly, closes quickly, rests.</summary>
    static float Pulse(float phase, float step, float open)
    {
        float x = phase / open;
        float flow = phase < open ? 2 * x - 3 * x * x : 0;
        // The moment of closing is a jump, rounded over two samples so that nothing folds back.
        float since = phase - open;
        if (since >= 0 && since < step)
        {
            float t = since / step;
            flow -= .5f * (1 - t) * (1 - t);
        }
        else if (since < 0 && since > -step)
        {
            float t = since / step;
            flow += .5f * (t + 1) * (t + 1);
        }
        return flow;
    }

    struct Resonance
    {
        float a;
        float b;
        float c;
        float last;
        float beforeLast;

        public void Tune(double pitch, double width)
        {
            double shrink = Math.Exp(-Math.PI * width / Audio.Rate);
            c = (float)(-shrink * shrink);
            b = (float)(2 * shrink * Math.Cos(Math.Tau * pitch / Audio.Rate));
            a = 1 - b - c;
        }

        public readonly double Gain(double pitch)
        {
            double turn = Math.Tau * pitch / Audio.Rate;
            double x = 1 - b * Math.Cos(turn) - c * Math.Cos(2 * turn);
            double y = b * Math.Sin(turn) + c * Math.Sin(2 * turn);
            return a / Math.Sqrt(x * x + y * y);
        }

        public float Process(float input)
        {
            float output = a * input + b * last + c * beforeLast;
            beforeLast = last;
            last = output;
            return output;
        }
    }
}
