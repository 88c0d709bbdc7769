using Mobbi.UI;

/// <summary>Leads from the menu to the parents' area.</summary>
public class CarouselParentCenterButton : Component
{
    public CarouselFadeCover fadeCover = null!;

    public string mainMenuSceneName = MainMenu.SceneName;

    public MainMenuAudio mainMenuAudio = null!;

    static CarouselParentCenterButton() => World.Ended += static () => OnStartLoadParentCenter = null;

    /// <summary>A grown-up has passed the gate: the menu is being left.</summary>
    public static event Action? OnStartLoadParentCenter;

    public void ShowParentCenter()
    {
        mainMenuAudio.PlaySFX(MainMenuAudio.SfxId.UIOpen);
        ParentCenterEntry.Enter(mainMenuSceneName, load =>
        {
            OnStartLoadParentCenter?.Invoke();
            fadeCover.FadeOutThen(load);
        });
    }
}
