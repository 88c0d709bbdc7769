namespace Vantaro.Games;

/// <summary>The button by which players leave the app for the platform's own pages.</summary>
public interface IAccessApi
{
    void ShowVantaroAccessButton();

    void HideVantaroAccessButton();
}
