namespace Toybox;

/// <summary>
/// Plays clips in layers: the whole body, then lifted arms, then blinks and flicks, each over the one before.
/// Whoever looks at something turns the head afterwards.
/// </summary>
public sealed class ClipPlayer(Clip first, float start = 0)
{
    readonly Pose pose = new(), before = new(), other = new();
    readonly List<(Clip Clip, float Time)> over = [];
    Clip clip = first;
    float time = start, fade, fadeTime;

    public Clip Clip => clip;
    public bool Ended => !clip.Loops && time >= clip.Length;

    /// <summary>
    /// The pace of steps: at 1, figures walk and run as fast as <see cref="Grid"/> says. Below a half steps shrink, down to standing
    /// still at 0; everything else keeps its own time.
    /// </summary>
    public float Speed { get; set; } = 1;

    /// <summary>0 hangs, 1 holds straight up: half for a thing in one hand.</summary>
    public float RightArmLift { get; set; }
    public float LeftArmLift { get; set; }

    /// <summary>Starts from whatever pose the toy is in, so any clip may cut in at any time.</summary>
    public void Play(Clip next, float fadeSeconds = .15f)
    {
        before.CopyFrom(pose);
        (clip, time, fade, fadeTime) = (next, 0, 0, fadeSeconds);
    }

    /// <summary>A blink, a flick of an ear: it touches its own joints only.</summary>
    public void PlayOver(Clip clip) => over.Add((clip, 0));

    public Pose Update(float seconds)
    {
        time += clip.Still is null ? seconds : seconds * MathF.Max(Speed, .5f);
        fade += seconds;
        pose.Clear();
        clip.Apply(pose, time);
        if (clip.Still is not null && Speed < .5f)
        {
            other.Clear();
            clip.Still.Apply(other, time);
            pose.Blend(other, 1 - Speed * 2);
        }
        if (fade < fadeTime)
        {
            float left = 1 - fade / fadeTime;
            var face = pose.FaceCell;
            pose.Blend(before, left * left * (3 - 2 * left));
            pose.FaceCell = face;
        }
        Lift(Joint.ArmRight, Joint.ElbowRight, RightArmLift);
        Lift(Joint.ArmLeft, Joint.ElbowLeft, LeftArmLift);
        for (int i = over.Count - 1; i >= 0; i--)
        {
            over[i] = (over[i].Clip, over[i].Time + seconds);
            over[i].Clip.Apply(pose, over[i].Time);
            if (over[i].Time >= over[i].Clip.Length) over.RemoveAt(i);
        }
        return pose;
    }

    void Lift(Joint shoulder, Joint elbow, float amount)
    {
        if (amount <= 0) return;
        float side = shoulder == Joint.ArmRight ? 1 : -1;
        other.Clear();
        other.Turn(shoulder, x: -135 * amount, y: side * 34 * amount);
        other.Turn(elbow, x: -44 * (1 - amount));
        // The first bit of the lift fades the layer in; from there on the arm is its own.
        float weight = MathF.Min(1, amount * 5);
        pose.Blend(other, weight, shoulder);
        pose.Blend(other, weight, elbow);
    }
}
