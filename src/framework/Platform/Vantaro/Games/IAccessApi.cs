namespace Vantaro.Games;

/// <summary>
/// Controls the platform's access button, which is displayed on top of the app. It opens the platform's own pages, such as the player
/// profile.
/// </summary>
public interface IAccessApi
{
    void ShowVantaroAccessButton();

    void HideVantaroAccessButton();
}
