using Mobbi;

namespace Toybox.Framework.Tests;

public sealed class SkyElementTests : SkyFixture
{
    // Distance by which the cloud can drift in two seconds.
    const float CloudDrift = .31f;

    [Fact]
    public void Each_scene_shows_its_own_elements()
    {
        AssertVisibleElements(hasSun: true, hasCloud: false);

        OpenNextScene();
        AssertVisibleElements(hasSun: false, hasCloud: true);

        OpenNextScene();
        AssertVisibleElements(hasSun: true, hasCloud: true);
    }

    [Fact]
    public void Elements_move_to_their_positions_in_each_scene()
    {
        OpenNextScene();
        Assert.Equal(CloudX, cloud.Transform.LocalPosition.X, CloudDrift);

        OpenNextScene();
        Assert.Equal(CloudXInThirdScene, cloud.Transform.LocalPosition.X, CloudDrift);
        Assert.Equal(SunX, sun.Transform.LocalPosition.X);
    }

    [Fact]
    public void Sky_follows_the_camera()
    {
        OpenNextScene();
        OpenNextScene();

        Assert.Equal(activity.System.cameraWraperTransform.Position.X, sky.Transform.Position.X);
    }

    [Fact]
    public void Rain_ends_in_the_next_scene()
    {
        OpenNextScene();
        var rainCloud = cloud.Require<RainCloud>();
        rainCloud.ToggleParticles();
        Assert.True(rainCloud.IsPlaying);

        OpenNextScene();
        Assert.False(rainCloud.IsPlaying);
    }

    void AssertVisibleElements(bool hasSun, bool hasCloud)
    {
        Assert.Equal(hasSun, sun.Require<ModelRenderer>().IsEnabled);
        Assert.Equal(hasSun, sun.Require<Collider>().IsEnabled);
        Assert.Equal(hasCloud, cloud.Require<ModelRenderer>().IsEnabled);
    }
}
