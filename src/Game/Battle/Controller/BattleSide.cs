namespace Figwick.Battle;

/// <summary>
/// One of the two who fight, with all that is theirs. What holds for both is written once, for a side and its
/// <see cref="other"/>.
/// </summary>
public sealed class BattleSide(BattleController battle, bool isPlayer)
{
    public bool isPlayer { get; } = isPlayer;
    public BattleSide other => isPlayer ? battle.enemySide : battle.playerSide;

    /// <summary>The side that is meant, as seen from this one. None when both are meant: that is no single target.</summary>
    public BattleSide? Aim(TargetType target) => target switch
    {
        TargetType.Friendly => this,
        TargetType.Enemy => other,
        _ => null,
    };

    public List<Character> party { get; } = [];
    /// <summary>The one who stands in front. None before the battle is set up.</summary>
    public BattleCharacter character { get; set; }

    public ActionMeter meter => isPlayer ? battle.playerActionMeter : battle.enemyActionMeter;
    public PortraitSwitcher portraits => isPlayer ? battle.playerPortraits : battle.enemyPortraits;
    public BattleCamera camera => isPlayer ? battle.playerBattleCamera : battle.enemyBattleCamera;
    public AccessoryBattleButton accessoryButton => isPlayer ? battle.playerAccessoryButton : battle.enemyAccessoryButton;

    /// <summary>Also true of an empty party.</summary>
    public bool isPartyDead => party.TrueForAll(character => character.isDead);

    /// <summary>All models look the player's way, so the enemy's are mirrored.</summary>
    public Vector3 modelScale => isPlayer ? Vector3.One : new(1, 1, -1);

    public IEnumerable<string> modelPaths => party.Select(character => ModelPathOf(character, character.activeTransformation));
    /// <summary>The models of all forms that somebody in the party can take.</summary>
    public IEnumerable<string> formPaths =>
        party.SelectMany(character => character.characterDefinition.transformations).Select(ModelPathOf);

    /// <summary>A model from the pool that stands for the figure, in its colours and looking the right way.</summary>
    public BattleCharacter TakeModel(Character character) => TakeModel(character, character.activeTransformation);

    /// <param name="form">None for the figure's own.</param>
    public BattleCharacter TakeModel(Character character, CharacterTransformation? form)
    {
        BattleCharacter model = ObjectPool.GetObjectFromResource<BattleCharacter>(ModelPathOf(character, form))!;
        model.Object.LocalScale = modelScale;
        // The body is mirrored back, or the letters on it would stand back to front.
        SceneObject body = model.model;
        body.LocalScale = body.LocalScale with { X = MathF.CopySign(body.LocalScale.X, modelScale.Z) };
        model.character = character;
        model.RepaintCharacter(character.repaintColorID);
        return model;
    }

    string ModelPathOf(Character character, CharacterTransformation? form) =>
        form is not null ? ModelPathOf(form)
            : Choose(character.characterDefinition.battleCharacterPath, character.characterDefinition.battleCharacterPathP2);
    string ModelPathOf(CharacterTransformation form) => Choose(form.battleCharacterPath, form.battleCharacterPathP2);

    /// <summary>Some kinds and forms have a model of their own for the enemy's side.</summary>
    string Choose(string path, string pathP2) => isPlayer || pathP2 == "" ? path : pathP2;
}
