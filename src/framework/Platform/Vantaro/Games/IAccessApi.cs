namespace Vantaro.Games;

/// <summary>
/// Controls the access button: a button displayed by the platform above the app. It opens the platform's own pages, such as the player
/// profile.
/// </summary>
public interface IAccessApi
{
    void ShowVantaroAccessButton();

    void HideVantaroAccessButton();
}
