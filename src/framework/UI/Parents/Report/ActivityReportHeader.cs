namespace Mobbi.UI;

/// <summary>Collapsible header of an activity (mini-game) in the play time report. A tap shows or hides the rows below it.</summary>
public class ActivityReportHeader : Component
{
    const float TurnSeconds = .075f;

    public UiLabel titleText = null!;

    /// <summary>Buttons that expand and collapse the rows below the header.</summary>
    public UiButton[] buttons = [];

    /// <summary>Arrow icon that points down while the rows are expanded, and sideways while they are collapsed.</summary>
    public UiRect arrow = null!;

    SceneObject? sectionView;
    Coroutine? arrowAnimation;

    public void SetActivityTitle(string i2TermKey) => titleText.Text = Languages.Translate(i2TermKey);

    /// <summary>Sets the object that contains the rows below the header, and collapses it.</summary>
    public void SetSectionView(SceneObject view)
    {
        sectionView = view;
        view.IsActive = false;
        foreach (var button in buttons)
        {
            // The header may already be subscribed.
            button.Clicked -= ToggleSectionView;
            button.Clicked += ToggleSectionView;
        }
    }

    public void ToggleSectionView()
    {
        if (sectionView.AliveOrNull() is not { } view) return;
        bool isExpanded = !view.IsActive;
        view.IsActive = isExpanded;
        if (isExpanded) view.Transform.Parent?.Object.Get<UiRect>()?.UpdateLayout();
        float collapsedAngle = Languages.IsRightToLeft ? -90 : 90;
        TurnArrow(isExpanded ? 0 : collapsedAngle);
    }

    void TurnArrow(float angle)
    {
        var transform = arrow.Transform;
        Quaternion start = transform.LocalRotation;
        Quaternion end = Angle.Euler(transform.LocalEulerAngles with { Z = angle });
        Over(ref arrowAnimation, TurnSeconds, t => transform.LocalRotation = Quaternion.Lerp(start, end, t));
    }
}
