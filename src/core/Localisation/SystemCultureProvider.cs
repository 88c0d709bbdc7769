using System.Globalization;

namespace Quillmark.Localisation;

/// <summary>Provides the current culture of the .NET runtime.</summary>
public class SystemCultureProvider : ICultureProvider
{
    public CultureInfo CurrentCulture => CultureInfo.CurrentCulture;
}
