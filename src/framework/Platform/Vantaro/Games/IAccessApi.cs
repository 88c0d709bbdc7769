namespace Vantaro.Games;

/// <summary>Controls the access button, which opens the pages of the platform.</summary>
public interface IAccessApi
{
    void ShowVantaroAccessButton();

    void HideVantaroAccessButton();
}
