namespace Vantaro.Games;

/// <summary>Controls the platform's access button, which opens the pages of the platform.</summary>
public interface IAccessApi
{
    void ShowVantaroAccessButton();

    void HideVantaroAccessButton();
}
