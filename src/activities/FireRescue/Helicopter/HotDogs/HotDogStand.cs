using AudioId = Mobbi.FireRescue.HelicopterHighSceneController.AudioId;

namespace Mobbi.FireRescue;

/// <summary>Lets the smoke of the stand be heard while that is in the picture.</summary>
public sealed class HotDogStand : Component, IVisibilityChangeHandler
{
    public Renderer standRenderer = null!;

    public void HandleVisibilityChanged(bool isVisible)
    {
        bool isSmoking = HelicopterHighSceneController.Instance?.ActiveMission is { missionTargets: [{ IsProgressComplete: false }, ..] };
        Sound.Fire(isVisible && isSmoking ? AudioId.SmokeBillowingLoopStart : AudioId.SmokeBillowingLoopStop, Transform);
    }

    protected override void OnCreated() => VisibilityChanger.AddTo(standRenderer, this);

    protected override void OnDisabled() => Sound.Fire(AudioId.SmokeBillowingLoopStop, Transform);
}
