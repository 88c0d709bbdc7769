namespace Mobbi.Treehouse.Tests;

/// <summary>Base class for tests of the campfire below the treehouse, where figures eat, drink and play music.</summary>
public abstract class CampfireVisit
{
    /// <summary>Timeout for a figure to finish its food or drink, in seconds.</summary>
    protected const float MealTime = 15;

    protected readonly PlaySession play;
    protected readonly SceneController_EATH camp;

    protected CampfireVisit()
    {
        TreehouseSet.Register();
        play = PlaySession.Open(PlaySet.PrepareEntryScene("Treehouse/Eat")).Wait(4);
        camp = SceneController_EATH.Instance;
    }

    protected Tottle_TH Kid => camp.figs[1];

    protected Vector2 PixelOf(Vector3 position) => Camera.GetCameraOf(camp).ToScreen(position).AsVector2();
}
