using Mobbi.UI;

/// <summary>Adapts the cover flow to the aspect ratio of the screen, and remembers its position until the app is closed.</summary>
public class CarouselSetup : Component
{
    // Range of screen aspect ratios (width divided by height) over which the distances between carousel cells are interpolated.
    const float NarrowestAspect = 4f / 3;
    const float WidestAspect = 2.16f;

    const int MaxCells = 5;

    // Maximum number of cells with which the carousel does not wrap around.
    const int MaxCellsWithoutWrap = 3;

    /// <summary>Index of the last centre cell, restored when the main menu is opened again. Negative to start at a random cell.</summary>
    public static float LastMenuIndex;

    public CoverFlowView coverFlowView = null!;

    public CoverFlowLayout coverFlowLayout = null!;

    static CarouselSetup() => World.Ended += static () => LastMenuIndex = 0;

    protected override void OnCreated()
    {
        int count = coverFlowView.Data.Count;
        coverFlowLayout.SetMaxCells(Math.Min(count, MaxCells));
        coverFlowLayout.SetWrap(count > MaxCellsWithoutWrap);
        FitToScreen();
        bool startsAtRandomCell = LastMenuIndex < 0;
        if (startsAtRandomCell) LastMenuIndex = GameRandom.Range(0, count);
    }

    void FitToScreen()
    {
        float ratio = Screen.Size.X / Screen.Size.Y;
        coverFlowLayout.SetCentralGap(GetCentralGap(ratio));
        coverFlowLayout.SetDragOffset(GetDragOffsetMultiplier(ratio));
        coverFlowLayout.PerformInstantLayout = true;
        coverFlowLayout.RequiresRelayout = true;
    }

    public static float GetCentralGap(float ratio) => InterpolateByAspect(ratio, atNarrowest: .35f, atWidest: .75f);

    public static float GetDragOffsetMultiplier(float ratio) => InterpolateByAspect(ratio, atNarrowest: 4, atWidest: 2.25f);

    // The result is extrapolated for screens outside the range.
    static float InterpolateByAspect(float ratio, float atNarrowest, float atWidest) =>
        atNarrowest + (ratio - NarrowestAspect) * (atWidest - atNarrowest) / (WidestAspect - NarrowestAspect);

    protected override void OnEnabled()
    {
        coverFlowLayout.OnCurrentIndexSet += HandleMenuIndexSet;
        Screen.Resized += FitToScreen;
    }

    public static void HandleMenuIndexSet(float index) => LastMenuIndex = index;

    public void SetMenuFor(float index) => coverFlowLayout.SetCurrentIndex(index, doNotify: false);

    protected override void OnDisabled()
    {
        coverFlowLayout.OnCurrentIndexSet -= HandleMenuIndexSet;
        Screen.Resized -= FitToScreen;
    }
}
