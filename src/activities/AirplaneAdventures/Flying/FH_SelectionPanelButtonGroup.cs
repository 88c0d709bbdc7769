namespace Mobbi.AirplaneAdventures;

/// <summary>Row of buttons with a pop-in animation. When the player chooses one, all buttons disappear in puffs of smoke.</summary>
public sealed class FH_SelectionPanelButtonGroup : Component
{
    const float hideDelay = .1f;
    const int NoButton = -1;

    public FH_SelectionPanel panel = null!;
    public Transform[] buttonTransforms = [];

    /// <summary>Smoke particle systems that cover the disappearing buttons, one per button.</summary>
    public ParticleSystem[] smoke = [];

    /// <summary>
    /// Callback for the player's choice, with the zero-based button index. Called one second after the last button has disappeared.
    /// </summary>
    public Action<int>? ClickCommand;

    int selectedId = NoButton;

    public bool HasChosen => selectedId != NoButton;

    public void Show()
    {
        selectedId = NoButton;
        Object.IsActive = true;
        foreach (var button in buttonTransforms)
        {
            button.Object.IsActive = true;
            button.LocalRotation = Quaternion.Identity;
            RunCoroutine(panel.PopIn(button));
        }
    }

    public void Hide() => Object.IsActive = false;

    public void HandleButtonClick(int buttonId)
    {
        if (HasChosen) return;
        StopCoroutines();
        selectedId = buttonId;
        panel.game.ResetTimeout();
        panel.game.PlayAudio(FH_SceneController.AudioId.Item_Transition);
        panel.SelectOption(buttonId);
        RunCoroutine(HideButtons());
    }

    public void HandleTimeout() => WiggleButtons();

    IEnumerator<Wait> HideButtons()
    {
        HideButton(selectedId);
        for (int i = 0; i < buttonTransforms.Length; i++)
        {
            if (i == selectedId) continue;
            yield return Wait.Seconds(hideDelay);
            HideButton(i);
        }
        yield return Wait.Seconds(1);
        ClickCommand?.Invoke(selectedId);
    }

    void HideButton(int index)
    {
        smoke[index].Transform.Position = buttonTransforms[index].Require<UiRect>().GetPointInFront(1.5f);
        smoke[index].Play();
        buttonTransforms[index].Object.IsActive = false;
    }

    Coroutine WiggleButtons()
    {
        float amplitude = 60;
        return Over(3, t =>
        {
            amplitude *= 1 - t;
            for (int i = 0; i < buttonTransforms.Length; i++)
                buttonTransforms[i].LocalEulerAngles = new(0, 0, MathF.Sin(50 * t) * (i % 2 == 0 ? amplitude : -amplitude));
        });
    }
}
