using System.Globalization;

namespace Quillmark.Localisation;

/// <summary>Provides the culture that the device is set to.</summary>
public interface ICultureProvider
{
    CultureInfo CurrentCulture { get; }
}
