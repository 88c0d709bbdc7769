using Mobbi;
using Toybox.Synth;
using static Toybox.Framework.Tests.FlatTestScene;

namespace Toybox.Framework.Tests;

public sealed class TapReactionTests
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

    [Fact]
    public void Heart_bursts_when_it_is_touched()
    {
        var heartObject = AddBox("Heart");
        var source = heartObject.Add<SoundSource>();
        var burst = AnimatorState.WhenTriggered("Burst", Clip.Once("Burst", seconds: 1, (_, _) => { }));
        var controller = new AnimatorController("Heart", new AnimatorLayer("All", burst)) { Triggers = ["Burst"] };
        var animator = heartObject.Add<Animator>(animator => animator.Controller = controller);
        heartObject.Add<KissHeart>(heart =>
        {
            heart.animator = animator;
            heart.aSource = source;
            heart.burstClip = CreateClip(1);
        });

        play.Touch("Heart");
        Assert.True(source.IsPlaying);
        Assert.True(animator.IsInState("Burst"));
    }

    PoppableBubble AddBubble()
    {
        var sceneObject = AddBox("Bubble");
        var display = sceneObject.AddChild("Skin");
        var drops = new SceneObject(name: "Drops", sceneObject.Transform, isActive: false);
        return sceneObject.Add<PoppableBubble>(bubble =>
        {
            bubble.bubbleDisplay = display;
            bubble.tapCollider = sceneObject.Get<Collider>();
            bubble.popParticles = drops.Add<ParticleSystem>(drops => drops.Duration = 1);
            bubble.finalScaleMultiplier = 1;
            bubble.floatUpDistance = 3;
            bubble.floatUpDuration = 4;
        });
    }

    [Fact]
    public void Bubble_grows_floats_up_and_pops_by_itself()
    {
        var bubble = AddBubble();
        play.Wait(2);
        Assert.Equal(1, bubble.Transform.LocalScale.X);
        Assert.InRange(bubble.Transform.LocalPosition.X, -.5f, .5f);
        Assert.Equal(2.25f, bubble.Transform.LocalPosition.Y, .05f);

        play.Wait(2.1f);
        Assert.False(bubble.bubbleDisplay!.IsActive);
        Assert.True(bubble.popParticles!.IsPlaying);
        Assert.False(bubble.tapCollider!.IsEnabled);

        play.Wait(1.1f);
        Assert.False(bubble.IsAlive);
    }

    [Fact]
    public void Touched_bubble_pops_at_once_where_it_is()
    {
        var bubble = AddBubble();
        play.Wait(1);
        play.Touch("Bubble");
        var position = bubble.Transform.Position;
        Assert.False(bubble.bubbleDisplay!.IsActive);

        play.Wait(.5f);
        Assert.Equal(position, bubble.Transform.Position);

        play.Wait(.6f);
        Assert.False(bubble.IsAlive);
    }
}
