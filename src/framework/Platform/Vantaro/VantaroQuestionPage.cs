using Quillmark.Device;

namespace Quillmark.Vantaro;

/// <summary>Leads to this edition's page of questions and terms.</summary>
public class VantaroQuestionPage : Component
{
    public const string VANTARO_FAQ_URL = "https://toybox.example/help";

    public void OpenTermsOfService() => ExternalLinks.OpenPage(VANTARO_FAQ_URL);
}
