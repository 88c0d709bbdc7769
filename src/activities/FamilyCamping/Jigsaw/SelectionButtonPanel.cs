using AudioId = Mobbi.FamilyCamping.JigsawPuzzlesController.AudioId;

namespace Mobbi.FamilyCamping;

/// <summary>Panel with buttons for the four difficulties of the jigsaw puzzles.</summary>
public sealed class SelectionButtonPanel : Component
{
    public UiToggle toggle4 = null!;
    public UiToggle toggle9 = null!;
    public UiToggle toggle16 = null!;
    public UiToggle toggle25 = null!;

    int previousSelection = -1;

    /// <summary>Raised when the player selects a different difficulty.</summary>
    public event Action<JigsawPuzzleSelectionData>? OnDifficultySelected;

    /// <summary>Selects the button for a difficulty without raising <see cref="OnDifficultySelected"/>.</summary>
    /// <param name="value">Number of pieces in the puzzle.</param>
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

    /// <summary>
    /// Updates a difficulty button after it has been selected or deselected, and raises <see cref="OnDifficultySelected"/> if the
    /// difficulty has changed.
    /// </summary>
    public void ToggleButtonHandler(JigsawToggle choice)
    {
        choice.TriggerUpdate();
        if (!choice.IsOn || choice.value.Level == previousSelection) return;
        previousSelection = choice.value.Level;
        OnDifficultySelected?.Invoke(choice.value);
    }
}
