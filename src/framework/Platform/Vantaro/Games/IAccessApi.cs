namespace Vantaro.Games;

/// <summary>Controls the button that opens the pages of the platform.</summary>
public interface IAccessApi
{
    void ShowVantaroAccessButton();

    void HideVantaroAccessButton();
}
