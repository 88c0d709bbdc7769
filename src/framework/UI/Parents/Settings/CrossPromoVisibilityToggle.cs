namespace Mobbi.UI;

/// <summary>Toggle that shows or hides the advertisements for other apps.</summary>
public class CrossPromoVisibilityToggle() : SettingToggle(PreferenceKeys.ShouldShowCrossPromo);
