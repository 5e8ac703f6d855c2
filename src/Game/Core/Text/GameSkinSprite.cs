/*
 * Remembers the sprite's name and local position as they are on creation, and looks variants up by
 * that name rather than by the one shown now, so a later skin change still finds its entry.
 * UpdateSprite runs on each enabling and, while enabled, on each OnSkinChange of the manager.
 */
namespace Figwick.Core;

/// <summary>Shows its sprite as it looks for the present hero, if the <see cref="GameSkinDatabase"/> has such a variant.</summary>
public class GameSkinSprite : Component
{
    GameSkinManager? _manager;
    SpriteRenderer? _sprite;
    string _startingSpriteName = "";
    Vector3 _startingLocalPosition;

    public bool updatePosition = true;

    public void UpdateSprite()
    {
        if (!_sprite || !_manager) return;
        // Back to the start first, or a skin without a variant would keep the offset of the one
        // before.
        if (updatePosition) Object.LocalPosition = _startingLocalPosition;
        string skin = _manager.CurrentSkinName;
        foreach (GameSkinData data in GameManager.instance.gameSkinDatabase.skinData)
            if (data.spriteName == _startingSpriteName)
                foreach (GameSkinSpriteData variant in data.gameSkinSpriteData)
                    if (variant.skinKey == skin) Show(variant);
    }

    protected override void OnCreated()
    {
        _sprite = GetComponent<SpriteRenderer>();
        _startingSpriteName = _sprite?.SpriteName ?? "";
        _startingLocalPosition = Object.LocalPosition;
    }

    protected override void OnEnabled()
    {
        _manager = GameSkinManager.instance;
        if (_manager) _manager.OnSkinChange += UpdateSprite;
        UpdateSprite();
    }

    protected override void OnDisabled()
    {
        // Uses the manager kept since enabling, as asking for the instance again could make a new
        // one.
        if (_manager) _manager.OnSkinChange -= UpdateSprite;
    }

    void Show(GameSkinSpriteData variant)
    {
        _sprite!.SetSprite(variant.spriteCollectionData ?? _sprite.Collection!, variant.spriteName);
        if (updatePosition) Object.LocalPosition = _startingLocalPosition + variant.offsetLocalPosition;
    }
}
