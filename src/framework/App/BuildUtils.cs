using Mobbi.Settings;
using Quillmark.Core;
using Quillmark.Crosspromo;
using Quillmark.Device;
using Quillmark.RemoteServicesToolkit;

namespace Mobbi;

/// <summary>
/// Features and links that depend on the edition (build variant) of the app, such as cross-promotion and the privacy policy.
/// </summary>
public static class BuildUtils
{
    /// <summary>
    /// Whether this edition supports cross-promotion, that is, advertising for other apps. Requires a configured server and store.
    /// </summary>
    public static bool IsCrossPromoAllowed =>
        ContentServer.IsConfigured && CrosspromoPlatform.FromStoreName(ContentServer.Store) != CrosspromoPlatform.Unknown;

    /// <summary>Whether to show cross-promotion: this edition supports it, and parents have not disabled it.</summary>
    public static bool ShowsCrossPromo =>
        IsCrossPromoAllowed && ServiceContainer.GetService<SettingsService>()?.GetSetting(PreferenceKeys.ShouldShowCrossPromo) is true;

    /// <summary>Whether this is the Brindle edition, for a children's subscription store.</summary>
    public static bool IsBrindle => false;

    public static string PrivacyPolicyUrl { get; set; } = "https://toybox.example/privacy";

    public static string TermsAndConditionsUrl { get; set; } = "https://toybox.example/terms";

    /// <summary>Opens the privacy policy in the default browser. Intended for parents, so the age gate must be shown first.</summary>
    public static void OpenPrivacyPolicy() => ExternalLinks.OpenPage(PrivacyPolicyUrl);

    /// <summary>Opens the terms and conditions in the default browser. Intended for parents, so the age gate must be shown first.</summary>
    public static void OpenTermsAndConditions() => ExternalLinks.OpenPage(TermsAndConditionsUrl);
}
