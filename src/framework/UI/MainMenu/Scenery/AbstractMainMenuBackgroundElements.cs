namespace Mobbi.UI;

/// <summary>Base class for parallax backgrounds of the main menu, each with a day and a night version.</summary>
public abstract class AbstractMainMenuBackgroundElements : Component, IEnabler
{
    public List<MainMenuSceneryLayer> layers = [];

    /// <summary>Camera of the main menu. Its background colour is the colour of the sky.</summary>
    public Camera mainCamera = null!;

    public SkyColors skyColors = new();

    /// <summary>Objects that are only visible by day.</summary>
    public List<SceneObject> additionalDayTimeElements = [];

    /// <summary>Objects that are only visible at night.</summary>
    public List<SceneObject> additionalNightTimeElements = [];

    TimeOfDay timeOfDay;

    public enum TimeOfDay { Day = 0, Night = 1 }

    public RgbaColour TopSkyColor => IsNight ? skyColors.topColorNight : skyColors.topColorDay;

    public RgbaColour BottomSkyColor => IsNight ? skyColors.bottomColorNight : skyColors.bottomColorDay;

    bool IsNight => timeOfDay == TimeOfDay.Night;

    public abstract void Enable();

    public abstract void Disable();

    public virtual void SetTimeOfDay(TimeOfDay newTimeOfDay)
    {
        timeOfDay = newTimeOfDay;
        switch (newTimeOfDay)
        {
            case TimeOfDay.Day: SetDayTime(); break;
            case TimeOfDay.Night: SetNightTime(); break;
        }
    }

    public virtual void SetDayTime()
    {
        foreach (var layer in layers) layer.SetDayTime();
        PaintSky();
    }

    public virtual void SetNightTime()
    {
        foreach (var layer in layers) layer.SetNightTime();
        PaintSky();
    }

    void PaintSky() => mainCamera.Background = TopSkyColor;

    public virtual void SetDayTimeAdditionalElements(bool isVisible) => Show(additionalDayTimeElements, isVisible);

    public virtual void SetNightTimeAdditionalElements(bool isVisible) => Show(additionalNightTimeElements, isVisible);

    public virtual void Move(float amount)
    {
        foreach (var layer in layers) layer.Move(amount);
    }

    protected static void Show(IEnumerable<SceneObject> objects, bool isVisible)
    {
        foreach (var sceneObject in objects) sceneObject.IsActive = isVisible;
    }

    public record SkyColors
    {
        public RgbaColour topColorDay;
        public RgbaColour bottomColorDay;
        public RgbaColour topColorNight;
        public RgbaColour bottomColorNight;
    }
}
