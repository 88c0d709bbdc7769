using Mobbi;
using Toybox.Synth;
using static Toybox.Framework.Tests.FlatTestScene;

namespace Toybox.Framework.Tests;

public sealed class ClickSpinTests
{
    readonly PlaySession play = PlaySession.Open<FlatTestScene>();

    static SoundClip CreateClip(float seconds) => new("clip", Audio.Silence(seconds));

    /// <summary>
    /// Runs an action and returns the angle by which each part of the flower turns in the next eight seconds, in degrees, including full
    /// turns.
    /// </summary>
    float[] MeasureRotation(SceneObject flower, Action action)
    {
        Transform[] parts = [.. flower.Transform.Children];
        float[] angles = [.. parts.Select(part => part.LocalEulerAngles.Y)];
        float[] rotation = new float[parts.Length];
        action();
        for (float time = 0; time < 8; time += Time.FrameSeconds)
        {
            play.Wait(Time.FrameSeconds);
            for (int i = 0; i < parts.Length; i++)
            {
                rotation[i] += Angle.Difference(angles[i], parts[i].LocalEulerAngles.Y);
                angles[i] = parts[i].LocalEulerAngles.Y;
            }
        }
        return rotation;
    }

    SceneObject AddFlower()
    {
        var flower = AddBox("Flower");
        flower.AddChild("Inner");
        flower.AddChild("Outer");
        var source = flower.Add<SoundSource>();
        flower.Add<SceneObjectClickSpin>(spin =>
        {
            spin.aSource = source;
            spin.aClip = [CreateClip(.1f), CreateClip(.1f), CreateClip(.1f)];
        });
        play.Wait(Time.FrameSeconds);
        return flower;
    }

    void TapFlower(int times, float pause)
    {
        for (int i = 0; i < times; i++)
        {
            if (i > 0) play.Wait(pause);
            play.Tap("Flower");
        }
    }

    [Fact]
    public void Tap_spins_the_parts_which_stop_one_after_the_other()
    {
        const int FullSpeedFrames = 61;
        const int SlowDownFrames = 13;
        const float DegreesPerFrame = 6.5f;
        var flower = AddFlower();
        float[] singleTap = MeasureRotation(flower, () => play.Tap("Flower"));
        Assert.Equal(FullSpeedFrames * DegreesPerFrame, singleTap[0], 15f);
        Assert.Equal(FullSpeedFrames * DegreesPerFrame + SlowDownFrames * DegreesPerFrame / 2, singleTap[1], 15f);

        // Three slow taps cause three spins, while three quick taps cause a longer and faster one.
        const float MaxSlowTapRatio = 3.1f;
        const float MinQuickTapRatio = 3.9f;
        float[] slowTaps = MeasureRotation(flower, () => TapFlower(times: 3, pause: .6f));
        Assert.True(slowTaps[0] < singleTap[0] * MaxSlowTapRatio);

        float[] quickTaps = MeasureRotation(flower, () => TapFlower(times: 3, pause: .2f));
        Assert.True(quickTaps[0] > singleTap[0] * MinQuickTapRatio);
    }

    [Fact]
    public void Held_finger_keeps_the_long_spin_going()
    {
        var flower = AddFlower();
        var outer = flower.Transform.Children[1];
        TapFlower(times: 3, pause: .1f);
        var finger = play.Wait(.1f).Touch("Flower");
        play.Wait(10);
        var rotation = outer.LocalRotation;
        play.Wait(Time.FrameSeconds);
        Assert.NotEqual(rotation, outer.LocalRotation);

        finger.Lift().Wait(2.5f);
        rotation = outer.LocalRotation;
        play.Wait(.1f);
        Assert.Equal(rotation, outer.LocalRotation);
    }
}
