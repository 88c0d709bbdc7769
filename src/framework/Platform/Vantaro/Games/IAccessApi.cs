namespace Vantaro.Games;

/// <summary>
/// Shows and hides the access button: a button that the platform displays above the app, and that opens the platform's own pages, such as
/// the player profile.
/// </summary>
public interface IAccessApi
{
    void ShowVantaroAccessButton();

    void HideVantaroAccessButton();
}
