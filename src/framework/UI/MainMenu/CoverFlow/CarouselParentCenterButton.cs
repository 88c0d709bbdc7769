using Mobbi.UI;

/// <summary>Main menu button that opens the parents' area, after an age gate.</summary>
public class CarouselParentCenterButton : Component
{
    public CarouselFadeCover fadeCover = null!;

    public string mainMenuSceneName = MainMenu.SceneName;

    public MainMenuAudio mainMenuAudio = null!;

    static CarouselParentCenterButton() => World.Ended += static () => OnStartLoadParentCenter = null;

    /// <summary>Raised when an adult has passed the age gate to the parents' area, just before the main menu fades out.</summary>
    public static event Action? OnStartLoadParentCenter;

    public void ShowParentCenter()
    {
        mainMenuAudio.PlaySFX(MainMenuAudio.SfxId.UIOpen);
        ParentCenterEntry.OpenParentCenter(mainMenuSceneName, load =>
        {
            OnStartLoadParentCenter?.Invoke();
            fadeCover.FadeOutThen(load);
        });
    }
}
