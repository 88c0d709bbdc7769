using Mobbi;
using Toybox.Synth;
using static Toybox.Framework.Tests.FlatTestScene;

namespace Toybox.Framework.Tests;

public sealed class TapReactionTests
{
    readonly PlaySession play = PlaySession.Open<FlatTestScene>();

    static SoundClip Clip(float seconds) => new("clip", Audio.Silence(seconds));

    /// <summary>Degrees that the parts have turned, counted in whole turns.</summary>
    float[] MeasureTurns(SceneObject flower, Action action)
    {
        Transform[] parts = [.. flower.Transform.Children];
        float[] before = [.. parts.Select(part => part.LocalEulerAngles.Y)];
        float[] turned = new float[parts.Length];
        action();
        for (float time = 0; time < 8; time += Time.FrameSeconds)
        {
            play.Wait(Time.FrameSeconds);
            for (int i = 0; i < parts.Length; i++)
            {
                turned[i] += Angle.Difference(before[i], parts[i].LocalEulerAngles.Y);
                before[i] = parts[i].LocalEulerAngles.Y;
            }
        }
        return turned;
    }

    SceneObject Flower()
    {
        var flower = AddBox("Flower");
        flower.AddChild("Inner");
        flower.AddChild("Outer");
        var source = flower.Add<SoundSource>();
        flower.Add<SceneObjectClickSpin>(spin => (spin.aSource, spin.aClip) = (source, [Clip(.1f), Clip(.1f), Clip(.1f)]));
        play.Wait(Time.FrameSeconds);
        return flower;
    }

    [Fact]
    public void A_tap_spins_the_parts_and_they_stop_one_after_the_other()
    {
        var flower = Flower();
        float[] once = MeasureTurns(flower, () => play.Tap("Flower"));
        Assert.Equal(61 * 6.5f, once[0], 15f);
        Assert.Equal(61 * 6.5f + 13 * 3.25f, once[1], 15f);
        // Slow taps begin anew each time.
        float[] slowly = MeasureTurns(flower, () => play.Tap("Flower").Wait(.6f).Tap("Flower").Wait(.6f).Tap("Flower"));
        Assert.True(slowly[0] < once[0] * 3.1f);
        float[] quickly = MeasureTurns(flower, () => play.Tap("Flower").Wait(.2f).Tap("Flower").Wait(.2f).Tap("Flower"));
        Assert.True(quickly[0] > once[0] * 3.9f);
    }

    [Fact]
    public void A_finger_keeps_the_long_spin_going()
    {
        var flower = Flower();
        var outer = flower.Transform.Children[1];
        for (int i = 0; i < 3; i++) play.Tap("Flower").Wait(.1f);
        int pointerId = play.Press("Flower");
        play.Wait(10);
        var rotation = outer.LocalRotation;
        play.Wait(Time.FrameSeconds);
        Assert.NotEqual(rotation, outer.LocalRotation);
        play.Release(pointerId).Wait(2.5f);
        rotation = outer.LocalRotation;
        play.Wait(.1f);
        Assert.Equal(rotation, outer.LocalRotation);
    }

    [Fact]
    public void A_heart_bursts_when_it_is_touched()
    {
        var heart = AddBox("Heart");
        var source = heart.Add<SoundSource>();
        var burst = AnimatorState.WhenTriggered("Burst", Toybox.Clip.Once("Burst", 1, (_, _) => { }));
        var moves = new AnimatorController("Heart", new AnimatorLayer("All", burst)) { Triggers = ["Burst"] };
        var animator = heart.Add<Animator>(animator => animator.Controller = moves);
        heart.Add<KissHeart>(heart => (heart.animator, heart.aSource, heart.burstClip) = (animator, source, Clip(1)));
        play.Press("Heart");
        Assert.True(source.IsPlaying);
        Assert.True(animator.IsInState("Burst"));
    }

    PoppableBubble Bubble()
    {
        var bubble = AddBox("Bubble");
        var display = bubble.AddChild("Skin");
        var drops = new SceneObject("Drops", bubble.Transform, isActive: false);
        return bubble.Add<PoppableBubble>(made =>
        {
            (made.bubbleDisplay, made.tapCollider) = (display, bubble.Get<Collider>());
            made.popParticles = drops.Add<ParticleSystem>(drops => drops.Duration = 1);
            made.finalScaleMultiplier = 1;
            made.floatUpDistance = 3;
            made.floatUpDuration = 4;
        });
    }

    [Fact]
    public void A_bubble_grows_floats_up_and_pops_by_itself()
    {
        var bubble = Bubble();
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
    public void A_touched_bubble_pops_at_once_where_it_is()
    {
        var bubble = Bubble();
        play.Wait(1);
        play.Press("Bubble");
        var position = bubble.Transform.Position;
        Assert.False(bubble.bubbleDisplay!.IsActive);
        play.Wait(.5f);
        Assert.Equal(position, bubble.Transform.Position);
        play.Wait(.6f);
        Assert.False(bubble.IsAlive);
    }
}
