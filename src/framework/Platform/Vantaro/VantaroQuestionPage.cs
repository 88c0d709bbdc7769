using Quillmark.Device;

namespace Quillmark.Vantaro;

/// <summary>Opens the web page with the FAQ and the terms of service for this edition of the app.</summary>
public class VantaroQuestionPage : Component
{
    public const string VANTARO_FAQ_URL = "https://toybox.example/help";

    public void OpenTermsOfService() => ExternalLinks.OpenPage(VANTARO_FAQ_URL);
}
