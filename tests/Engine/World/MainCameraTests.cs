namespace Toybox.Engine.Tests;

public sealed class MainCameraTests
{
    /// <summary>Test component that is created before all others. It looks up the main camera, and disables the spare camera.</summary>
    sealed class CameraFinder : Component
    {
        public Camera? mainCamera;
        public Camera? spareCamera;

        protected override int Order => int.MinValue;

        protected override void OnCreated()
        {
            mainCamera = Camera.Main;
            spareCamera!.IsEnabled = false;
        }
    }

    sealed class CameraScene : Scene
    {
        protected override void Build()
        {
            var finder = Add<CameraFinder>(name: "Finder");
            var unused = Add<Camera>(name: "Unused");
            unused.IsMain = true;
            unused.IsEnabled = false;
            finder.spareCamera = Add<Camera>(name: "Spare");
            Add<Camera>(name: "Eye").IsMain = true;
        }
    }

    [Fact]
    public void Main_camera_of_a_scene_is_available_in_all_creation_events()
    {
        var play = PlaySession.Open<CameraScene>();
        var camera = play.Find<Camera>("Eye");

        Assert.Same(camera, play.Find<CameraFinder>("Finder").mainCamera);
        Assert.Equal([camera], Camera.All);
    }
}
