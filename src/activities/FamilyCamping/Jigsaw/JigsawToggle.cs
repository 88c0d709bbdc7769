using Mobbi.UI;

namespace Mobbi.FamilyCamping;

/// <summary>The button of one difficulty, with a picture for chosen and one for not.</summary>
public sealed class JigsawToggle : MobbiToggle, IPointerDown
{
    public SelectionButtonPanel panel = null!;
    public JigsawPuzzleSelectionData value = JigsawPuzzleSelectionData.DefaultData;

    public bool IsOn => toggle.IsOn;

    public void TriggerUpdate() => EvaluateToggleState();

    public override void EvaluateToggleState()
    {
        toggleOnImage.IsEnabled = IsOn;
        toggleOffImage.IsEnabled = !IsOn;
    }

    // The chosen one has nothing to change, but it still answers.
    void IPointerDown.OnPointerDown(PointerEvent pointer)
    {
        if (IsOn) panel.SetDifficultyLevel(value.Level);
    }
}
