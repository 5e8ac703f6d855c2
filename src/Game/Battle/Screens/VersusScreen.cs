using System.Diagnostics.CodeAnalysis;

namespace Figwick.Battle;

/// <summary>Shows who fights whom before everything else. The pre-battle controller fills it in and takes it apart again.</summary>
public sealed class VersusScreen : Component
{
    /// <summary>Height over width of the lowest window that holds the fighters at full size.</summary>
    const float FightersShape = 1.65f;

    public Animator animator;
    /// <summary>The coloured halves and the stripe between them.</summary>
    public List<SpriteRenderer> backing = [];
    public SceneObject vsSprite;
    public FlatCollider cover;
    /// <summary>Pictures, names and sign. They shrink together in a window that is too low for them.</summary>
    public SceneObject fighters;

    /// <summary>The pictures of the versus mode's players. The portraits of the story's people hang on the same objects.</summary>
    public SpriteRenderer playerPortraitSprite, enemyPortraitSprite;
    public PersonPortrait playerPortrait, enemyPortrait;
    public Label playerNameText, enemyNameText;

    // Only in the versus mode's scene.
    [AllowNull] public Label playerSkillRatingTextMesh;
    [AllowNull] public Label playerLevelTextMesh;
    [AllowNull] public SpriteRenderer playerPortraitBacking;
    [AllowNull] public SpriteRenderer playerRankPlateBacking;
    [AllowNull] public SpriteRenderer enemySkillRatingSprite;
    [AllowNull] public Label enemySkillRatingTextMesh;
    [AllowNull] public Label enemyLevelTextMesh;
    [AllowNull] public SpriteRenderer enemyPortraitBacking;
    [AllowNull] public SpriteRenderer enemyRankPlateBacking;

    protected override void OnCreated()
    {
        Screen.Changed += Fit;
        Fit();
    }

    protected override void OnDestroyed() => Screen.Changed -= Fit;

    void Fit() => fighters.LocalScale = new(new Vector2(Math.Min(1, Screen.Height / (Screen.Width * FightersShape))), 1);
}
