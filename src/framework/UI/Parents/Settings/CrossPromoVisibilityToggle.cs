namespace Mobbi.UI;

/// <summary>Our other apps in the menu.</summary>
public class CrossPromoVisibilityToggle() : SettingToggle(PreferenceKeys.ShouldShowCrossPromo);
