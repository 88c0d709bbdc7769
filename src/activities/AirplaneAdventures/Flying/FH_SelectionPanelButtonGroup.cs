namespace Mobbi.AirplaneAdventures;

/// <summary>A row of buttons that pop in, and go up in smoke when one is chosen.</summary>
public sealed class FH_SelectionPanelButtonGroup : Component
{
    const float hideDelay = .1f;

    public FH_SelectionPanel panel = null!;
    public Transform[] buttonTransforms = [];

    /// <summary>One for each button.</summary>
    public ParticleSystem[] smoke = [];

    /// <summary>Hears of the choice a second after the last button has gone.</summary>
    public Action<int>? ClickCommand;

    int selectedId = -1;

    public bool IsChosen => selectedId >= 0;

    public void Show()
    {
        selectedId = -1;
        Object.IsActive = true;
        foreach (var button in buttonTransforms)
        {
            button.Object.IsActive = true;
            button.LocalRotation = Quaternion.Identity;
            Run(panel.PopIn(button));
        }
    }

    public void Hide() => Object.IsActive = false;

    public void HandleButtonClick(int buttonId)
    {
        if (IsChosen) return;
        StopCoroutines();
        selectedId = buttonId;
        panel.game.ResetTimeout();
        panel.game.PlayAudio(FH_SceneController.AudioId.Item_Transition);
        panel.game.airplane.choice.SelectOption(buttonId);
        Run(HideButtons());
    }

    public void HandleTimeout() => WiggleButtons();

    IEnumerator<Wait> HideButtons()
    {
        Puff(selectedId);
        for (int i = 0; i < buttonTransforms.Length; i++)
        {
            if (i == selectedId) continue;
            yield return Wait.Seconds(hideDelay);
            Puff(i);
        }
        yield return Wait.Seconds(1);
        ClickCommand?.Invoke(selectedId);
    }

    void Puff(int button)
    {
        smoke[button].Transform.Position = buttonTransforms[button].Require<UiRect>().PointBefore(1.5f);
        smoke[button].Play();
        buttonTransforms[button].Object.IsActive = false;
    }

    Coroutine WiggleButtons()
    {
        float swing = 60;
        return Over(3, t =>
        {
            swing *= 1 - t;
            for (int i = 0; i < buttonTransforms.Length; i++)
                buttonTransforms[i].LocalAngles = new(0, 0, MathF.Sin(50 * t) * (i % 2 == 0 ? swing : -swing));
        });
    }
}
