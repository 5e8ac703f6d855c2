namespace Figwick.City;

/// <summary>
/// The time in which the streets belong to a film. A routine that says <c>using var film = new CityFilm()</c> has the hero, the
/// interface, the clock and the camera from the end of <see cref="Begin"/> on. It gives all of it back when it ends, also when it is cut
/// off. Films take turns.
/// </summary>
public sealed class CityFilm : IDisposable
{
    const float BarsTime = 0.8f, SoundTime = 0.25f;
    /// <summary>The stars and bubbles over people's heads: they stand in the street, and not in the interface.</summary>
    const Layer MissionSigns = Layer.Overlay;
    /// <summary>The layer of everybody in the street, the hero included.</summary>
    const Layer People = Layer.Character;

    static readonly WorldValue<List<CityFilm>> _films = new(static () => []);

    readonly CityController _city = CityController.instance!;
    readonly List<string> _loops = [];
    bool _isOn, _isSilenced;
    SceneObject? _homeFollow;
    Vector3 _homeOffset;
    float _homeApproach, _homeFOV, _homeFOVSmoothTime;

    public CityFilm() => _films.Value.Add(this);

    /// <summary>A film plays, or waits for its turn.</summary>
    public static bool isAny => first is not null;
    /// <summary>The film whose turn it is.</summary>
    public static CityFilm? first => _films.Value.GetFirstItem();
    /// <summary>A film is playing.</summary>
    public static bool isShown => _films.Value is [{ _isOn: true }, ..];
    /// <summary>The film that is playing has music of its own, or none.</summary>
    public static bool isStreetSilent => _films.Value is [{ _isSilenced: true }, ..];

    public CameraPinchZoomer zoomer => _city.pinchZoomer;
    public CameraFollow camera => zoomer.cameraFollow;

    CityCharacter Hero => _city.cityCharacter;

    /// <summary>Waits until the player is free and all earlier films are over.</summary>
    public Wait Begin() => Wait.Until(() =>
    {
        if (!_city.IsStreetFree(film: this)) return false;
        // A film of the streets can't begin on the map.
        if (zoomer.isZoomedOut) zoomer.ZoomIn();
        Take();
        return true;
    });

    /// <summary>Sends the camera to the target, and has it stay with that.</summary>
    /// <param name="approach">The camera's speed in a second, as a multiple of the way that remains to its goal.</param>
    public void Watch(SceneObject target, float approach)
    {
        camera.follow = target;
        camera.approachFactor = approach;
    }

    public void ReturnToHero() => Watch(Hero.Object, _homeApproach);
    public void HoldCamera() => camera.follow = null;

    /// <param name="speed">Units a second.</param>
    public Tween PanTo(Vector3 place, float speed)
    {
        HoldCamera();
        return camera.Object.MoveTo(place, Vector3.Distance(camera.Object.Position, place) / speed);
    }

    /// <summary>Shifts the camera against what it watches; 0 0 0 is its usual place.</summary>
    public Tween SlideTo(Vector3 offset, float seconds) =>
        Tween.To(() => zoomer.targetOffset, value => zoomer.targetOffset = value, offset, seconds).Of(zoomer).Ease(Ease.InOutSine);

    public void SetFieldOfView(float degrees, float smoothTime)
    {
        camera.targetFOV = degrees;
        camera.targetFOVSmoothTime = smoothTime;
    }
    public void ResetFieldOfView(float smoothTime) => SetFieldOfView(_homeFOV, smoothTime);

    /// <summary>The whole street trembles.</summary>
    public void Shake(float strength, float vibrato, float seconds = 1000) =>
        camera.camera.Object.ShakePosition(seconds, new(strength), vibrato);

    public void EndShake() => Tween.Complete(camera.camera.Object);

    /// <summary>Sends the hero to a node, and waits until he is there. Without a node he stays where he is.</summary>
    public Wait WalkTo(PathNode? node)
    {
        // The hero would walk on from a node that doesn't stop him.
        if (node) Hero.MoveToInteractiveNode(node, () => Hero.StopMove());
        return Wait.Until(() => !Hero.IsMoving);
    }

    /// <summary>Keeps the street's music off until <see cref="PlayStreetMusic"/>, or until the film has ended.</summary>
    public void SilenceStreet(float seconds)
    {
        _isSilenced = true;
        _city.FadeOutMusic(seconds);
    }

    public void PlayStreetMusic()
    {
        _isSilenced = false;
        _city.PlayCurrentLocationMusic(crossFade: false);
    }

    /// <summary>Sounds until it is faded out, or the film has ended.</summary>
    public void Loop(AudioClip clip, string group = WXAudioManager.SFX_GROUP)
    {
        WXAudioManager.instance?.PlayClip(clip, id: clip.Name, loop: true, group: group);
        _loops.Add(clip.Name);
    }

    public void FadeTo(AudioClip clip, float volume, float seconds) => WXAudioManager.instance?.FadeTo(clip.Name, volume, seconds);
    public void FadeOut(AudioClip clip, float seconds) => FadeOut(clip.Name, seconds);

    /// <summary>
    /// Hides everybody until the film has ended. Whoever shall be seen all the same is on another layer than <see cref="People"/>.
    /// </summary>
    public void HidePeople() => camera.camera.Mask = camera.camera.Mask.Without(People);

    /// <summary>Plays a talk by its name. Nothing happens if content lacks it.</summary>
    public Wait Talk(string name) => Resources.Load<Conversation>(StoryBook.OtherFolder + name) is { } talk ? Talk(talk) : Wait.Frame;

    /// <summary>A talk of the film's own. All others wait until it is over.</summary>
    public Wait Talk(Conversation talk, bool showBooth = true)
    {
        _city.preventShowingCommunicatorAfterDialogue = true;
        return _city.StartRoutine(_city.ShowDialogue(talk, showBooth: showBooth, isOfFilm: true));
    }

    public void Dispose()
    {
        _films.Value.Remove(this);
        foreach (string loop in _loops) FadeOut(loop, SoundTime);
        // Nothing needs to be given back when the city's scene has gone.
        if (_isOn && _city.IsActiveAndEnabled) GiveBack();
    }

    void Take()
    {
        _isOn = true;
        GameUI.instance?.film.SetActive(true);
        _homeFollow = camera.follow;
        _homeApproach = camera.approachFactor;
        _homeOffset = zoomer.targetOffset;
        _homeFOV = camera.targetFOV;
        _homeFOVSmoothTime = camera.targetFOVSmoothTime;
        Hero.HoldInput(this);
        Hero.StopMove();
        // The card of night or day would hide the film.
        Communicator.instance?.HoldClock(this);
        GameUI.instance?.HideAll(animate: true);
        GameUI.instance?.HideAllLandmarksBut(null);
        camera.camera.Mask = camera.camera.Mask.Without(MissionSigns);
    }

    void GiveBack()
    {
        if (zoomer.isZoomedOut) zoomer.ZoomIn();
        if (_isSilenced) PlayStreetMusic();
        EndShake();
        Tween.Kill(zoomer);
        camera.follow = _homeFollow;
        camera.approachFactor = _homeApproach;
        zoomer.targetOffset = _homeOffset;
        SetFieldOfView(_homeFOV, _homeFOVSmoothTime);
        camera.camera.Mask = camera.camera.Mask.With(MissionSigns).With(People);
        if (GameUI.instance is { } hud)
        {
            hud.film.SetActive(false);
            if (hud.showingCinemaBars) hud.HideCinemaBars(BarsTime);
            hud.ShowAll();
            hud.ShowAllLandmarks();
        }
        Hero.ReleaseInput(this);
        Communicator.instance?.ReleaseClock(this);
    }

    static void FadeOut(string id, float seconds)
    {
        if (WXAudioManager.instance is { } audio && audio.IsPlaying(id)) audio.FadeOut(id, seconds);
    }
}
