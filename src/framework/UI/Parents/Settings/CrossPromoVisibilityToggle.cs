namespace Mobbi.UI;

/// <summary>Toggle for the advertisements for other apps.</summary>
public class CrossPromoVisibilityToggle() : SettingToggle(PreferenceKeys.ShouldShowCrossPromo);
