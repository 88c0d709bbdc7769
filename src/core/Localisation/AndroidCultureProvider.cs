using System.Globalization;

namespace Quillmark.Localisation;

/// <summary>Provides the culture for the system's preferred language and country.</summary>
public class AndroidCultureProvider : ICultureProvider
{
    public CultureInfo CurrentCulture
    {
        get
        {
            try
            {
                var (language, country) = SystemLocale.Default;
                return CultureInfo.GetCultureInfo(country == "" ? language : $"{language}-{country}");
            }
            catch (Exception error)
            {
                Log.Error("AndroidLocaleProvider::GetLocaleID - An exception occured trying to get Android locale with message "
                    + $"'{error.Message}'.");
                Log.Exception(error);
                return CultureInfo.GetCultureInfo("en-US");
            }
        }
    }
}
