using System.Globalization;

namespace Quillmark.Localisation;

/// <summary>Provides the culture of the device.</summary>
public interface ICultureProvider
{
    CultureInfo CurrentCulture { get; }
}
