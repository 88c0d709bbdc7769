using System.Globalization;

namespace Quillmark.Localisation;

/// <summary>Knows where the device thinks it is.</summary>
public interface ICultureProvider
{
    CultureInfo CurrentCulture { get; }
}
