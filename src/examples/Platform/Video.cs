using Quillmark.VideoPlayer;

namespace Toybox.Examples;

/// <summary>A film over the whole screen. A tap brings up the buttons.</summary>
sealed class Video : Scene
{
    sealed class Projector : Component, IPointerClick
    {
        protected override void OnStarted() => OnPointerClick(new());

        public void OnPointerClick(PointerEvent finger) =>
            new SerializablePlayableVideo { assetVideo = "Onboarding/Welcome with voice" }.Play(new VideoPlaybackServiceBuilder().Build());
    }

    protected override void Build()
    {
        Add<Camera>(new(0, 3, -12), "Camera");
        Add<Stage>();
        Add(Toy.Animal("dog"), yaw: 150).With<Projector>();
    }
}
