using AudioId = Mobbi.FamilyCamping.JigsawPuzzlesController.AudioId;

namespace Mobbi.FamilyCamping;

/// <summary>The four buttons that choose the number of pieces.</summary>
public sealed class SelectionButtonPanel : Component
{
    public UiToggle toggle4 = null!;
    public UiToggle toggle9 = null!;
    public UiToggle toggle16 = null!;
    public UiToggle toggle25 = null!;

    int previousSelection = -1;

    public event Action<JigsawPuzzleSelectionData>? OnDifficultySelected;

    /// <summary>Shows a difficulty. That is not a choice of the child's, so nobody is told.</summary>
    public void SetDifficultyLevel(int value)
    {
        var (sound, toggle) = value switch
        {
            4 => (AudioId.DifficultySelect_01, toggle4),
            9 => (AudioId.DifficultySelect_02, toggle9),
            16 => (AudioId.DifficultySelect_03, toggle16),
            25 => (AudioId.DifficultySelect_04, toggle25),
            _ => default,
        };
        if (toggle is null)
        {
            Log.Error($"[SelectionButtonPanel:SetDifficultyLevel] Invalid level set ({value})");
            return;
        }
        JigsawPuzzlesController.Instance.PlayAudio(sound);
        previousSelection = value;
        toggle.IsOn = true;
    }

    public void ToggleButtonHandler(JigsawToggle jToggle)
    {
        jToggle.TriggerUpdate();
        if (!jToggle.IsOn || jToggle.value.Level == previousSelection) return;
        previousSelection = jToggle.value.Level;
        OnDifficultySelected?.Invoke(jToggle.value);
    }
}
