namespace Quillmark.Localisation;

public static class CultureProviderFactory
{
    public static ICultureProvider Construct() => new AndroidCultureProvider();
}
