using System.Diagnostics.CodeAnalysis;

namespace Figwick.Core;

/// <summary>
/// Gives a label the text of a key, and other settings in some languages. Labels that look alike in all of them need no more
/// than a key of their own.
/// </summary>
public class LocalizedText : Component
{
    OverrideTextMeshSettings? _ownSettings;

    public string sheet = Texts.InterfaceSheets;
    public string key = "";
    /// <summary>Leaves the text alone.</summary>
    public bool ignoreKey;
    public List<OverrideTextMeshSettings> textMeshSettingsOverride = [];
    /// <summary>The one beside it, if not set.</summary>
    [AllowNull] public Label textMesh;

    /// <summary>In English some words are shown as a picture. So is "Go!" in Japanese, as everybody in Japan can read it.</summary>
    protected bool isPictureShown => Texts.Language == LanguageCode.EN || Texts.Language == LanguageCode.JA && key == "GO";

    /// <summary>To be called when the key has changed.</summary>
    public virtual void UpdateFont()
    {
        textMesh ??= GetComponent<Label>()!;
        if (!ignoreKey)
        {
            textMesh.Sheets = sheet;
            textMesh.Key = key;
        }
        if (textMeshSettingsOverride.Count == 0) return;
        _ownSettings ??= OverrideTextMeshSettings.Of(textMesh);
        _ownSettings.ApplyTo(textMesh);
        textMeshSettingsOverride.Find(one => one.language == Texts.Language)?.ApplyTo(textMesh);
    }

    protected override void OnStart()
    {
        Texts.LanguageChanged += UpdateFont;
        UpdateFont();
    }

    protected override void OnDestroyed() => Texts.LanguageChanged -= UpdateFont;
}
