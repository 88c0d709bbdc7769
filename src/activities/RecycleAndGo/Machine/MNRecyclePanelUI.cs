namespace Mobbi.RecycleAndGo;

/// <summary>The button on the machine's belly.</summary>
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

    /// <summary>While it has nothing to do, fingers reach whoever stands there.</summary>
    public void ToggleRecycleButton(bool value) =>
        recycleButton.IsInteractable = recycleButton.Require<UiImage>().ReceivesTouches = value;

    /// <summary>Press me!</summary>
    public void HandleTimeout()
    {
        MNSceneController.Instance.PlayAudio(MNSceneController.AudioId.Prompt);
        recycleButton.Transform.ShakeScale(new(ShakeStrength), ShakeTime, vibrato: 12, fades: false)
            .WhenDone(() => recycleButton.Transform.LocalScale = Vector3.One);
    }
}
