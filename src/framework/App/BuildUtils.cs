using Quillmark.Device;

namespace Mobbi;

/// <summary>What differs from one edition of the app to another.</summary>
public static class BuildUtils
{
    /// <summary>Whether other apps are shown to parents.</summary>
    public static bool IsCrossPromoAllowed => false;

    /// <summary>The edition for a children's subscription store.</summary>
    public static bool IsBrindle => false;

    public static string PrivacyPolicyAddress { get; set; } = "https://toybox.example/privacy";

    public static string TermsAndConditionsAddress { get; set; } = "https://toybox.example/terms";

    /// <summary>In the system's browser, so only for parents: ask at the gate first.</summary>
    public static void OpenPrivacyPolicy() => Links.OpenPage(PrivacyPolicyAddress);

    /// <inheritdoc cref="OpenPrivacyPolicy"/>
    public static void OpenTermsAndConditions() => Links.OpenPage(TermsAndConditionsAddress);
}
