using Mobbi.UI;

namespace Mobbi.FamilyCamping;

/// <summary>Toggle button for a difficulty of the jigsaw puzzle, with separate images for the selected and the normal state.</summary>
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

    // A tap on the selected button has no effect, but still plays a sound.
    void IPointerDown.OnPointerDown(PointerEvent pointer)
    {
        if (IsOn) panel.SetDifficultyLevel(value.Level);
    }
}
