using Mobbi.UI;

/// <summary>Fits the cover flow to the shape of the screen, and remembers where it stood as long as the app runs.</summary>
public class CarouselSetup : Component
{
    // Width by height of the squarest and the widest screens that it was tried on.
    const float Square = 1.3333334f, Wide = 2.16f;

    const int MostCells = 5;

    /// <summary>Below 0, the next menu begins anywhere.</summary>
    public static float LastMenuIndex;

    public CoverFlowView coverFlowView = null!;

    public CoverFlowLayout coverFlowLayout = null!;

    static CarouselSetup() => World.Ended += static () => LastMenuIndex = 0;

    public static float GetCentralGap(float ratio) => Map(ratio, Square, Wide, .35f, .75f);

    public static float GetDragOffsetMultiplier(float ratio) => Map(ratio, Wide, Square, 2.25f, 4);

    public static void HandleMenuIndexSet(float index) => LastMenuIndex = index;

    public void SetMenuFor(float index) => coverFlowLayout.SetCurrentIndex(index, false);

    protected override void OnCreated()
    {
        int count = coverFlowView.Data.Count;
        coverFlowLayout.SetMaxCells(Math.Min(count, MostCells));
        coverFlowLayout.SetWrap(count > 3);
        FitPicture();
        if (LastMenuIndex < 0) LastMenuIndex = Chance.Between(0, count);
    }

    protected override void OnEnabled()
    {
        coverFlowLayout.OnCurrentIndexSet += HandleMenuIndexSet;
        Screen.Resized += FitPicture;
    }

    protected override void OnDisabled()
    {
        coverFlowLayout.OnCurrentIndexSet -= HandleMenuIndexSet;
        Screen.Resized -= FitPicture;
    }

    void FitPicture()
    {
        float ratio = Screen.Size.X / Screen.Size.Y;
        coverFlowLayout.SetCentralGap(GetCentralGap(ratio));
        coverFlowLayout.SetDragOffset(GetDragOffsetMultiplier(ratio));
    }

    static float Map(float value, float from, float to, float low, float high) => low + (value - from) * (high - low) / (to - from);
}
