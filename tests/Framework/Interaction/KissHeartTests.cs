using Mobbi;
using Toybox.Synth;
using static Toybox.Framework.Tests.FlatTestScene;

namespace Toybox.Framework.Tests;

public sealed class KissHeartTests
{
    readonly PlaySession play = PlaySession.Open<FlatTestScene>();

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

    static SoundClip CreateClip(float seconds) => new("clip", Audio.Silence(seconds));
}
