using System.Globalization;

namespace Quillmark.Localisation;

/// <summary>Provides the culture (language and region) of the device.</summary>
public interface ICultureProvider
{
    CultureInfo CurrentCulture { get; }
}
