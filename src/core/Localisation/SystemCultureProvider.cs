using System.Globalization;

namespace Quillmark.Localisation;

/// <summary>Asks the runtime.</summary>
public class SystemCultureProvider : ICultureProvider
{
    public CultureInfo CurrentCulture => CultureInfo.CurrentCulture;
}
