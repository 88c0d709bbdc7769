using Mobbi.Settings;
using Quillmark.Core;
using Quillmark.Crosspromo;
using Quillmark.Device;
using Quillmark.RemoteServicesToolkit;

namespace Mobbi;

/// <summary>What differs from one edition of the app to another.</summary>
public static class BuildUtils
{
    /// <summary>Whether this edition knows of other apps: only one whose configuration names a server and a store.</summary>
    public static bool IsCrossPromoAllowed =>
        ContentServer.IsConfigured && CrosspromoPlatform.FromStoreName(ContentServer.Store) != CrosspromoPlatform.Unknown;

    /// <summary>It knows of them, and the parents have not switched them off.</summary>
    public static bool ShowsCrossPromo =>
        IsCrossPromoAllowed && ServiceContainer.GetService<SettingsService>()?.GetSetting(PreferenceKeys.ShouldShowCrossPromo) is true;

    /// <summary>The edition for a children's subscription store.</summary>
    public static bool IsBrindle => false;

    public static string PrivacyPolicyUrl { get; set; } = "https://toybox.example/privacy";

    public static string TermsAndConditionsUrl { get; set; } = "https://toybox.example/terms";

    /// <summary>In the system's browser, so only for parents: ask at the gate first.</summary>
    public static void OpenPrivacyPolicy() => ExternalLinks.OpenPage(PrivacyPolicyUrl);

    /// <inheritdoc cref="OpenPrivacyPolicy"/>
    public static void OpenTermsAndConditions() => ExternalLinks.OpenPage(TermsAndConditionsUrl);
}
