using AudioId = Mobbi.FireRescue.HelicopterHighSceneController.AudioId;

namespace Mobbi.FireRescue;

/// <summary>Plays the smoking sound of the hot-dog stand while the stand is visible.</summary>
public sealed class HotDogStand : Component, IVisibilityChangeHandler
{
    public Renderer standRenderer = null!;

    public void HandleVisibilityChanged(bool isVisible)
    {
        bool isSmoking = HelicopterHighSceneController.Instance?.ActiveMission is { missionTargets: [{ IsProgressComplete: false }, ..] };
        Sound.RaiseEvent(isVisible && isSmoking ? AudioId.SmokeBillowingLoopStart : AudioId.SmokeBillowingLoopStop, Transform);
    }

    protected override void OnCreated() => VisibilityChanger.AddTo(standRenderer, this);

    protected override void OnDisabled() => Sound.RaiseEvent(AudioId.SmokeBillowingLoopStop, Transform);
}
