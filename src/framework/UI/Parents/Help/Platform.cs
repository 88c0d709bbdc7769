namespace Mobbi.UI;

/// <summary>Platforms and app stores for which an FAQ item can be shown.</summary>
public enum Platform { None, iOS, GooglePlay, Amazon, Samsung, Huawei, All }
