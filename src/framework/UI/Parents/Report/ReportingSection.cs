using Mobbi.Analytics;

namespace Mobbi.UI;

/// <summary>Page of the parents' area with the play time of each activity (mini-game). Updated each time it is opened.</summary>
public class ReportingSection : BaseSection
{
    public ReportingData model = null!;

    /// <summary>Parent for the headers, rows and spacers of the play time report.</summary>
    public Transform contentTransform = null!;

    /// <summary>Prefab of an activity's header in the play time report. Requires an <see cref="ActivityReportHeader"/> component.</summary>
    public SceneObject activityTitlePrefab = null!;

    public SceneObject activityHolderPrefab = null!;

    /// <summary>Prefab of a row in the play time report. Requires an <see cref="ActivityReportSection"/> component.</summary>
    public SceneObject acitvitySectionPrefab = null!;

    public SceneObject activitySectionContainerPrefab = null!;
    public SceneObject spacerPrefab = null!;

    public UiScrollView scrollView = null!;

    readonly List<SceneObject> addedViews = [];

    protected override void OnEnabled()
    {
        ScreenViews.LogScreenView(InAppLocation.screen_parent_center_reports, nameof(ReportingSection));
        SetTitle(ScriptLocalization.ParentCenter.report_title);
        model.CalculateData();
        SetupView();
    }

    public void SetupView()
    {
        scrollView.ScrollFraction = Vector2.One;
        foreach (var activity in model.activities)
        {
            if (addedViews.Count > 0) addedViews.Add(spacerPrefab.Copy(contentTransform, isActive: true));
            AddActivity(activity);
        }
    }

    void AddActivity(Activity activity)
    {
        var holder = activityHolderPrefab.Copy(contentTransform, isActive: true);
        addedViews.Add(holder);
        var header = activityTitlePrefab.Copy(holder.Transform, isActive: true).Require<ActivityReportHeader>();
        header.SetActivityTitle(activity.title);
        var container = activitySectionContainerPrefab.Copy(holder.Transform, isActive: true);
        foreach (var section in activity.sectionData ?? [])
        {
            var row = acitvitySectionPrefab.Copy(container.Transform, isActive: true).Require<ActivityReportSection>();
            row.Init(section);
        }
        header.SetSectionView(container);
    }

    protected override void OnDisabled() => ClearView();

    public void ClearView() => Utils.DestroyAll(addedViews);
}
