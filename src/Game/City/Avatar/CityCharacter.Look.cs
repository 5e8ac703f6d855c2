namespace Figwick.City;

// Which of the five heroes he is, and how his puppet moves.
public sealed partial class CityCharacter
{
    /// <summary>The uid of the kind of figure that each hero begins with.</summary>
    public static readonly IReadOnlyDictionary<CityCharacterType, int> HeroFigures = new OrderedDictionary<CityCharacterType, int>
    {
        [CityCharacterType.Dovrel] = 93,
        [CityCharacterType.Pelmot] = 94,
        [CityCharacterType.Vessin] = 98,
        [CityCharacterType.Kolvira] = 99,
        [CityCharacterType.Tarnex] = 97,
    };

    static readonly WorldValue<CityCharacterType> _characterType = new(() => CityCharacterType.Dovrel);
    static readonly WorldValue<Action<CityCharacterType>?> _characterTypeChanged = new();
    static readonly WorldValue<bool> _firstCheck = new();

    /// <summary>The object that holds his puppet.</summary>
    public SceneObject model;

    /// <summary>A hero has been chosen, perhaps the same one as before.</summary>
    public static event Action<CityCharacterType>? CharacterTypeChanged
    {
        add => _characterTypeChanged.Value += value;
        remove => _characterTypeChanged.Value -= value;
    }

    public static CityCharacterType characterType { get => _characterType.Value; set => _characterType.Value = value; }

    /// <summary>The collectable figure that shows the chosen hero.</summary>
    public static CharacterName DovrelType
    {
        get
        {
            if (SaveUtility.GetInt("DOVREL_IS_SNOVAL") == 1) return CharacterName.DogDovrel;
            return characterType switch
            {
                CityCharacterType.Pelmot => CharacterName.Pelmot,
                CityCharacterType.Vessin => CharacterName.Vessin,
                CityCharacterType.Kolvira => CharacterName.Kolvira,
                CityCharacterType.Tarnex => CharacterName.Tarnex,
                _ => CharacterName.Dovrel,
            };
        }
    }

    /// <summary>His puppet; none before he has started.</summary>
    public LayeredControllerKit? animator { get; private set; }

    static CityCharacterType TypeOfSkin => CityCharacterTypeFromSkinName(GameSkinManager.instance?.CurrentSkinName ?? "");

    public static CityCharacterType CityCharacterTypeFromSkinName(string skinName) =>
        Enum.TryParse(skinName, ignoreCase: true, out CityCharacterType type) ? type : CityCharacterType.Dovrel;

    /// <summary>Reads the hero from the save, for whoever needs him before there is a city. Only the first call does anything.</summary>
    public static void FirstTimeCheck()
    {
        if (_firstCheck.Value) return;
        _firstCheck.Value = true;
        characterType = TypeOfSkin;
        _characterTypeChanged.Value?.Invoke(characterType);
    }

    public void SwitchToCharacter(CityCharacterType updatedCharacterType)
    {
        GameSkinManager.instance?.ChangeGameSkin(updatedCharacterType.ToString().ToUpperInvariant());
        UpdateCityCharacter();
    }

    /// <summary>Puts in the puppet of the hero that the save names.</summary>
    public void UpdateCityCharacter()
    {
        characterType = TypeOfSkin;
        bool wasFlipped = animator is { isFlipped: true };
        if (animator)
        {
            DayNightCard.instance?.RemoveAnimationControllerToTint(animator);
            animator.Object.Destroy();
        }
        SceneObject? puppet = Resources.Load<SceneObject>($"Prefabs/Characters/CityVorlans/{characterType}");
        animator = puppet?.Copy(model).GetComponent<LayeredControllerKit>();
        if (animator)
        {
            animator.isFlipped = wasFlipped;
            DayNightCard.instance?.AddAnimationControllerToTint(animator);
        }
        PlayIdleAnimation();
        _characterTypeChanged.Value?.Invoke(characterType);
    }

    public void PlayIdleAnimation() => animator?.Play("idle");

    public void FaceTarget(SceneObject target)
    {
        Camera camera = pinchZoomer.thisCamera;
        // Unflipped, puppets look to the left.
        animator?.isFlipped = camera.WorldToViewport(Object.Position).X <= camera.WorldToViewport(target.Position).X;
    }

    /// <summary>
    /// Chooses the running animation by how the way looks on the screen: neither the streets nor the view follow the world's axes exactly.
    /// </summary>
    void RunTowards(Vector3 place)
    {
        if (!animator || V3Equal(place, Object.Position)) return;
        Vector3 way = Vector3.Transform(place - Object.Position, Maths.FromEuler(new(0, -pinchZoomer.HomeRotation.Y, 0)));
        string clip = way.Z < 0 ? "run_front" : "run_back";
        if (MathF.Abs(way.X) >= MathF.Abs(way.Z)) clip = "run_side";
        if (animator.currentClip?.name != clip) animator.Play(clip);
        animator.isFlipped = way.X > 0;
    }
}
