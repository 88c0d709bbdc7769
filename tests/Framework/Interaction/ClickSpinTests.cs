using Mobbi;
using Toybox.Synth;
using static Toybox.Framework.Tests.FlatTestScene;

namespace Toybox.Framework.Tests;

public sealed class ClickSpinTests
{
    readonly PlaySession play = PlaySession.Open<FlatTestScene>();

    [Fact]
    public void Tap_spins_the_parts_which_stop_one_after_the_other()
    {
        const int FullSpeedFrames = 61;
        const int SlowDownFrames = 13;
        const float DegreesPerFrame = 6.5f;

        float[] rotation = MeasureRotation(AddFlower(), taps: 1);

        Assert.Equal(FullSpeedFrames * DegreesPerFrame, rotation[0], 15f);
        Assert.Equal(FullSpeedFrames * DegreesPerFrame + SlowDownFrames * DegreesPerFrame / 2, rotation[1], 15f);
    }

    [Fact]
    public void Slow_taps_cause_single_spins_and_quick_taps_a_longer_and_faster_one()
    {
        var flower = AddFlower();
        float singleSpin = MeasureRotation(flower, taps: 1)[0];

        Assert.True(MeasureRotation(flower, taps: 3, pause: .6f)[0] < 3.1f * singleSpin);
        Assert.True(MeasureRotation(flower, taps: 3, pause: .2f)[0] > 3.9f * singleSpin);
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

    /// <summary>
    /// Taps the flower, and measures how far each of its parts rotates until eight seconds after the last tap. Returns the total angles in
    /// degrees, including full turns.
    /// </summary>
    float[] MeasureRotation(SceneObject flower, int taps, float pause = 0)
    {
        Transform[] parts = [.. flower.Transform.Children];
        float[] angles = [.. parts.Select(part => part.LocalEulerAngles.Y)];
        float[] rotation = new float[parts.Length];
        TapFlower(taps, pause);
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

    static SoundClip CreateClip(float seconds) => new("clip", Audio.Silence(seconds));
}
