namespace Mobbi.RecycleAndGo;

/// <summary>Start button of the recycling machine.</summary>
public sealed class MNRecyclePanelUI : Component
{
    const float ShakeTime = .5f;
    const float ShakeStrength = .3f;

    public SceneObject panel = null!;

    public UiButton recycleButton = null!;

    public void ShowPanel()
    {
        panel.IsActive = true;
        ToggleRecycleButton(false);
    }

    public void HidePanel() => panel.IsActive = false;

    /// <summary>Enables or disables the start button. While disabled, it lets touches through to the figures behind it.</summary>
    public void ToggleRecycleButton(bool value)
    {
        recycleButton.Require<UiImage>().ReceivesTouches = value;
        recycleButton.IsInteractable = value;
    }

    /// <summary>Shakes the start button as a prompt for an idle player.</summary>
    public void HandleTimeout()
    {
        MNSceneController.Instance.PlayAudio(MNSceneController.AudioId.Prompt);
        recycleButton.Transform.ShakeScale(new(ShakeStrength), ShakeTime, vibrato: 12, fades: false)
            .WhenDone(() => recycleButton.Transform.LocalScale = Vector3.One);
    }
}
