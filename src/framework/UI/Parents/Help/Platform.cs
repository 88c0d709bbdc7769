namespace Mobbi.UI;

/// <summary>Stores in which the app is found.</summary>
public enum Platform { None, iOS, GooglePlay, Amazon, Samsung, Huawei, All }
