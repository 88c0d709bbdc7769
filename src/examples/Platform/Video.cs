using Quillmark.VideoPlayer;

namespace Toybox.Examples;

/// <summary>
/// Example scene with a full-screen video. Tapping the video shows the playback controls, and tapping the dog replays the video.
/// </summary>
sealed class Video : SubScene
{
    protected override void Build()
    {
        Add(new LandBackdrop(Pattern.Grass(), Skyline.Hills()));
        Add(Toy.Animal("dog"), yaw: 150).Add<FilmDog>();
    }

    sealed class FilmDog : Component, IPointerClick
    {
        static readonly SerializablePlayableVideo film = new() { assetVideo = "Onboarding/Welcome with voice" };

        public void OnPointerClick(PointerEvent pointer) => Show();

        protected override void OnStarted() => Show();

        static void Show() => film.Play(new VideoPlaybackServiceBuilder().Build());
    }
}
