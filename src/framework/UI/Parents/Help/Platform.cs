namespace Mobbi.UI;

/// <summary>App stores and platforms to which a frequently asked question can apply.</summary>
public enum Platform { None, iOS, GooglePlay, Amazon, Samsung, Huawei, All }
