namespace Mobbi.CreativeBuilding;

/// <summary>
/// Leads from the puzzles to free building and back. Each is a world of its own that slides aside like a page, so a child finds all that it
/// has built just as it was.
/// </summary>
sealed class Doorway : Component
{
    const float SlideTime = .6f;

    /// <summary>The name of the scene that it opens.</summary>
    public string place = "";

    /// <summary>The side at which the other place lies: 1 is the right one.</summary>
    int side = 1;

    Doorway? otherSide;
    bool isInUse;

    public void GoThrough()
    {
        if (isInUse || Object.Scene.SlideOffset != 0) return;
        isInUse = true;
        if (otherSide.IsAlive())
        {
            CountTime(otherSide.Object.Scene, isPlayed: true);
            SlideTo(otherSide);
        }
        else Scenes.Load(place, onTop: true).Completed += Arrive;
    }

    // Others may look through the camera of their world when they are created.
    protected override int Order => -1000;

    protected override void OnCreated() => Scenes.Shown = Object.Scene;

    static void CountTime(Scene scene, bool isPlayed)
    {
        foreach (var clock in scene.FindAll<ReportingDataCollector>())
            if (isPlayed) clock.StartTiming();
            else clock.StopTiming();
    }

    void Arrive(SceneLoad load)
    {
        isInUse = false;
        if (load.Scene is not { } there) return;
        if (this.IsAlive()) SlideTo(there.FindAll<Doorway>().Single());
        // The child has gone home meanwhile.
        else Scenes.Unload(there);
    }

    void SlideTo(Doorway other)
    {
        isInUse = true;
        otherSide = other;
        other.otherSide = this;
        other.side = -side;
        Scene here = Object.Scene;
        Scene there = other.Object.Scene;
        // A scene that has just been loaded may be the one that is asking.
        using (Scenes.Within(here)) BrickBuilding.Instance.OrNull()?.ForcePointerUpForAll();
        CountTime(here, isPlayed: false);
        Scenes.Shown = there;
        there.SlideOffset = side;
        Sound.Play("book_page_turn");
        Over(SlideTime, progress =>
        {
            float way = Easing.Quadratic.InOut(progress);
            here.SlideOffset = -side * way;
            there.SlideOffset = side * (1 - way);
        }, onComplete: () =>
        {
            here.SlideOffset = -side;
            there.SlideOffset = 0;
            isInUse = false;
        });
    }
}
