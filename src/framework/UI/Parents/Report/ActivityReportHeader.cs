namespace Mobbi.UI;

/// <summary>The title of an activity, which opens and closes the rows below it.</summary>
public class ActivityReportHeader : Component
{
    const float TurnSeconds = .075f;

    public UiLabel titleText = null!;

    /// <summary>All of them open and close.</summary>
    public UiButton[] buttons = [];

    /// <summary>Points down while the rows are open.</summary>
    public UiRect arrow = null!;

    SceneObject? sectionView;
    Coroutine? arrowAnimation;

    public void SetActivityTitle(string i2TermKey) => titleText.Text = Languages.Translate(i2TermKey);

    /// <param name="view">Holds the rows. It is hidden at first.</param>
    public void SetSectionView(SceneObject view)
    {
        sectionView = view;
        view.IsActive = false;
        foreach (var button in buttons) button.Clicked += ToggleSectionView;
    }

    public void ToggleSectionView()
    {
        if (sectionView.OrNull() is not { } view) return;
        bool wasOpen = view.IsActive;
        view.IsActive = !wasOpen;
        if (!wasOpen) view.Transform.Parent?.Object.Get<UiRect>()?.Rebuild();
        TurnArrow(!wasOpen ? 0 : Languages.IsRightToLeft ? -90 : 90);
    }

    void TurnArrow(float angle)
    {
        var place = arrow.Transform;
        Quaternion start = place.LocalRotation, end = Angle.Euler(place.LocalAngles with { Z = angle });
        Over(ref arrowAnimation, TurnSeconds, share => place.LocalRotation = Quaternion.Lerp(start, end, share));
    }
}
