namespace Figwick.Ui;

/// <summary>
/// A stand on which every kind of figure, in each of its forms, can be looked at from all sides and seen at work. Its buttons are
/// named like the animations that they play.
/// </summary>
public sealed class ShowRoom : Component
{
    const float PanelSeconds = 0.35f;

    public ModelViewer turntable;
    public SceneObject landing;
    public Label nameLabel;
    public Label tale;
    public SceneObject panel;
    public Vector3 panelHidden;

    List<(CharacterDefinition Kind, SceneObject Model)> _toys = [];
    int _index;
    SceneObject? _figure;
    Vector3 _panelShown;
    bool _isPanelOut;

    protected override void OnStart()
    {
        _toys = [.. GameManager.instance.characterDatabase.characters.SelectMany(ModelsOf, (kind, model) => (kind, model))];
        _panelShown = panel.LocalPosition;
        panel.LocalPosition = panelHidden;
        Texts.LanguageChanged += ShowTexts;
        Show(0);
    }

    protected override void OnDestroyed() => Texts.LanguageChanged -= ShowTexts;

    public void Next() => Show(_index + 1);
    public void Previous() => Show(_index + _toys.Count - 1);

    public void Play(InterfaceItem button)
    {
        if (!_figure || !_figure.GetComponentBelow<Animator>()) return;
        _figure.GetComponentBelow<Animator>()!.Play(button.Object.Name, 0);
        Speak(button.Object.Name);
    }

    public void SlidePanel()
    {
        _isPanelOut = !_isPanelOut;
        Tween.Kill(panel);
        panel.MoveLocalTo(_isPanelOut ? _panelShown : panelHidden, PanelSeconds).Ease(_isPanelOut ? Ease.OutBack : Ease.InQuad);
    }

    /// <summary>Its own, then those of its other forms, which only battles know.</summary>
    static IEnumerable<SceneObject> ModelsOf(CharacterDefinition kind)
    {
        if (kind.shopFigurePath == "" || Resources.Load<SceneObject>(kind.shopFigurePath) is not { } model) yield break;
        yield return model;
        foreach (CharacterTransformation form in kind.transformations.Where(form => form.battleCharacterPath != kind.battleCharacterPath))
            yield return Resources.Load<SceneObject>(form.battleCharacterPath)!.GetComponent<BattleCharacter>()!.animator.Object;
    }

    void Show(int index)
    {
        if (_toys.Count == 0) return;
        _index = index % _toys.Count;
        if (_figure) _figure.Destroy();
        _figure = _toys[_index].Model.Copy(turntable.Object);
        _figure.SetLocalPlace(Vector3.Zero, Quaternion.Identity, Vector3.One);
        _figure.GetComponentBelow<AnimatorEventListener>()!.EventTriggered += Hear;
        _figure.GetComponentBelow<Animator>()!.Play("swap in", 0);
        landing.SetActive(false);
        landing.SetActive(true);
        ShowTexts();
    }

    void ShowTexts()
    {
        nameLabel.Text = _toys[_index].Kind.displayName;
        tale.Text = Texts.Get(_toys[_index].Kind.libraryDescriptionKey, Sheets.Names);
    }

    void Hear(AnimationEvent evt)
    {
        if (evt.Text is "hit" or "smallHit") WXAudioManager.PlaySound("Audio/SFX/sfx_abilities_punch");
    }

    void Speak(string state)
    {
        BattleCharacterSounds? voice = _toys[_index].Kind.sounds;
        BattleCharacterSoundData? words = state switch
        {
            "hit" => voice?.hurtSounds,
            "death" => voice?.deathSounds,
            "cheer" => voice?.victorySounds,
            _ => voice?.swapInSounds,
        };
        if (words is { soundPaths.Count: > 0 }) WXAudioManager.PlaySound(words.soundPaths.GetRandomItem()!);
    }
}
