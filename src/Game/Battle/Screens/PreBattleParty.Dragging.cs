namespace Figwick.Battle;

public sealed partial class PreBattleParty
{
    const float ToyScale = 0.7f, DropTime = 0.3f, LightTime = 0.15f;

    ShopFigureModel? _dragFigure;
    Character? _dragCharacter;
    /// <summary>The toy keeps this distance from the viewer.</summary>
    float _dragDepth;

    /// <summary>Lessons switch it off.</summary>
    [NotContent]
    public bool isDragEnabled { get; set; } = true;

    /// <summary>The figure in hand goes back to the party.</summary>
    public void ForceStopDragging()
    {
        if (_dragFigure == null) return;
        _dragFigure.Return();
        EndDrag();
    }

    void WatchPointer()
    {
        if (_dragFigure == null) CloseBoxByTapBeside();
        else if (Pointer.Held) FollowPointer(_dragFigure);
        else if (Pointer.Released) Drop(_dragFigure, _dragCharacter!);
    }

    void HandleSlotLeft(MySquadSlot slot)
    {
        // A drag that crosses its slot again leaves it a second time.
        if (!isDragEnabled || _dragFigure != null || slot.character is not { } character || !IsFree(character)) return;
        CloseBox();
        StartDrag(TakeToy(character), character, depth: 0);
        WXAudioManager.PlaySound("Audio/SFX/sfx_prebattle_drag");
        DragStarted?.Invoke();
    }

    void HandleArrowDown(PreBattleArrow arrow)
    {
        // The end of a lesson unlocks the console again, also when the player has just pressed Go.
        if (PreBattleController.Instance is { isLeaving: true } || arrow.character is not { } character) return;
        CloseBox();
        ShopFigureModel toy = arrow.figureModel!;
        Clear(arrow);
        player!.RemoveFromTeam(character);
        RefreshBarSpeed();
        StartDrag(toy, character, toy.Object.Position.Z);
        WXAudioManager.PlaySound("Audio/SFX/sfx_prebattle_remove");
    }

    void StartDrag(ShopFigureModel toy, Character character, float depth)
    {
        Tween.Kill(toy.Object);
        _dragFigure = toy;
        _dragCharacter = character;
        _dragDepth = depth;
        // In front of everything, also of the list that it comes from.
        toy.Object.SetLayer(Layer.Character, withDescendants: true);
        PointToPlaces(true);
        FollowPointer(toy);
    }

    void FollowPointer(ShopFigureModel toy)
    {
        Ray ray = upperPerspectiveCamera.ScreenRay(Pointer.Position);
        Vector3 hand = ray.At(ray.DistanceTo(new Plane(-Vector3.UnitZ, _dragDepth)));
        float halfHeight = toy.Object.GetComponentBelow<Model>()!.Bounds.Size.Y / 2;
        toy.Object.Position = hand - new Vector3(0, halfHeight, 0);
    }

    void Drop(ShopFigureModel toy, Character character)
    {
        toy.Object.SetLayer(Layer.Default, withDescendants: true);
        if (FindArrowUnderPointer() is { } arrow)
        {
            RemoveFromArrow(arrow);
            Stand(toy, character, arrow);
            toy.Object.MoveTo(arrow.figurePosition.Position, DropTime).Ease(Ease.OutBounce).OnStep(part =>
            {
                if (part * DropTime >= LightTime && arrow.character is not null) arrow.effect.Visible = true;
            });
            player!.AddToTeam(character);
            RefreshBarSpeed();
            WXAudioManager.PlaySound("Audio/SFX/sfx_prebattle_place");
        }
        else toy.Return();
        EndDrag();
    }

    void EndDrag()
    {
        _dragFigure = null;
        _dragCharacter = null;
        PointToPlaces(false);
    }

    PreBattleArrow? FindArrowUnderPointer() =>
        Query.AllHits(upperPerspectiveCamera.ScreenRay(Pointer.Position), upperPerspectiveCamera.Far).Select(hit => hit.Object)
            .FirstOrDefault(hit => hit.Tag == "PreBattleArrow")?.GetComponent<PreBattleArrow>();

    static void Stand(ShopFigureModel toy, Character character, PreBattleArrow arrow)
    {
        arrow.figureModel = toy;
        arrow.character = character;
    }

    static void Clear(PreBattleArrow arrow)
    {
        arrow.figureModel = null;
        arrow.character = null;
        arrow.effect.Visible = false;
    }

    static ShopFigureModel TakeToy(Character character)
    {
        SceneObject toy = ObjectPool.GetObjectFromResource(character.characterDefinition.shopFigurePath)!;
        toy.LocalScale = new(ToyScale);
        toy.SetLayer(Layer.Default, withDescendants: true);
        return ShopFigureModel.Dress(toy, character);
    }
}
