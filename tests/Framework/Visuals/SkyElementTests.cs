using Mobbi;

namespace Toybox.Framework.Tests;

public sealed class SkyElementTests : SkyFixture
{
    // Distance by which the cloud can drift in two seconds.
    const float CloudDrift = .31f;

    [Fact]
    public void Each_scene_shows_its_own_elements_at_their_positions()
    {
        var activity = new TestActivity(3, AddSky);
        var play = activity.Open().Wait(2);
        AssertVisibleElements(hasSun: true, hasCloud: false);

        OpenNextScene(activity, play);
        AssertVisibleElements(hasSun: false, hasCloud: true);
        Assert.Equal(CloudX, cloudObject.Transform.LocalPosition.X, CloudDrift);

        OpenNextScene(activity, play);
        AssertVisibleElements(hasSun: true, hasCloud: true);
        Assert.Equal(CloudXInThirdScene, cloudObject.Transform.LocalPosition.X, CloudDrift);
        Assert.Equal(SunX, sunObject.Transform.LocalPosition.X);
        Assert.Equal(activity.System.cameraWraperTransform.Position.X, sky.Transform.Position.X);

        void AssertVisibleElements(bool hasSun, bool hasCloud)
        {
            Assert.Equal(hasSun, sunObject.Get<ModelRenderer>()!.IsEnabled);
            Assert.Equal(hasSun, sunObject.Get<Collider>()!.IsEnabled);
            Assert.Equal(hasCloud, cloudObject.Get<ModelRenderer>()!.IsEnabled);
        }
    }

    [Fact]
    public void Rain_ends_in_the_next_scene()
    {
        var activity = new TestActivity(3, AddSky);
        var play = activity.Open().Wait(2);
        OpenNextScene(activity, play);
        cloudObject.Get<RainCloud>()!.ToggleParticles();
        Assert.True(cloudObject.Get<RainCloud>()!.IsPlaying);

        OpenNextScene(activity, play);
        Assert.False(cloudObject.Get<RainCloud>()!.IsPlaying);
    }
}
