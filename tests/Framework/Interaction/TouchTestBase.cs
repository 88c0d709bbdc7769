using Mobbi;
using static Toybox.Framework.Tests.FlatTestScene;

namespace Toybox.Framework.Tests;

/// <summary>Base class for touch tests. Provides a touchable toy that records its touches.</summary>
public abstract class TouchTestBase
{
    protected readonly PlaySession play = PlaySession.Open<FlatTestScene>();
    private protected readonly TouchRecorder toy = AddBox("Toy").Add<TouchRecorder>();

    protected void EnableTouchFeedback()
    {
        new SceneObject(name: "Place").Add<TouchFeedback>();
        toy.Object.Add<ModelRenderer>();
    }

    /// <summary>Lifts the finger, and returns whether the soft tap sound plays in the next frames.</summary>
    protected bool ReleaseAndListenForTap()
    {
        Pointers.Release(0);
        bool isHeard = false;
        for (int frame = 0; frame < 12; frame++)
        {
            play.Wait(Time.FrameSeconds);
            isHeard |= Sound.IsPlaying(TouchFeedback.TapSound, toy.Transform);
        }
        return isHeard;
    }

    protected sealed class Bell : AbstractTappable
    {
        public int rings;

        protected override void HandleTap() => rings++;
    }
}
