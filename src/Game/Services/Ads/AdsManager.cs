/*
 * Loads and shows three kinds of adverts through one IAdSource. A rewarded video passes from
 * RewardedVideo through RequestVideoAd, OnVideoLoaded, ShowVideoAd and OnVideoClosed to EndVideo,
 * which answers whoever asked; a video loaded beforehand skips the loading. While viewer is set, a
 * request is open and further ones are turned away. Interstitials and banners have no viewer:
 * callers request them, and the cached flags tell whether one has arrived.
 */
namespace Game.Services;

/// <summary>Shows adverts: videos that the player asks for and is rewarded for, those between two screens, and a banner.</summary>
public sealed class AdsManager : Component, ISingle
{
    public const string BANNER = "Banner", INTERSTITIAL = "Interstitial";
    const string LogTag = "REWARDEDVID", StoreLogTag = "ADS", VideoCountKey = "VIDEO_COUNT";

    public enum AdsCoreAdType { VIDEO, INSTERTITIAL, BANNER }

    sealed record Viewer(Action? Success, Action? Cancel, Action? Error, Action? PreShow);

    public static Signal OnRewardedVideoAdLoadedDelegate = new(), OnRewardedVideoAdFailedDelegate = new();

    /// <summary>Who has asked for the video that loads or runs, and has had no answer yet.</summary>
    Viewer? viewer;
    /// <summary>
    /// Loading and loaded are never both true. The third flag means that somebody is waiting, so a
    /// video that was merely preloaded does not start by itself when it arrives.
    /// </summary>
    bool isVideoLoading, isVideoLoaded, m_showVideoImmediately;
    /// <summary>Counts the requests for an interstitial, so that a late answer to an older one is ignored.</summary>
    int interstitialRequests;

    /// <summary>The ids of the ad units and of their store are settings of the build.</summary>
    public string AD_VIDEO { get; set; } = "";
    public string AD_INTERSTITIAL { get; set; } = "";
    public string AD_BANNER { get; set; } = "";
    public string StoreId { get; set; } = "";
    public bool Testing { get; set; }
    /// <summary>The account service says at each connection which kinds are switched on.</summary>
    public bool PlayfabManaged { get; set; }
    public TestingDevicesDataModel? TestingDevicesDataModel { get; set; } = TestingDevicesDataModel.OfTheBuild;
    /// <summary>
    /// The sponsors' adverts are created at the first read, unless another source has been set
    /// before it.
    /// </summary>
    public IAdSource Source { get => field ??= new SponsorAds(Object); set; }

    public string CurrentStoreId { get; private set; } = "";
    public bool InterstitialEnabled { get; private set; }
    public bool BannerEnabled { get; private set; }
    public bool InterstitialCached { get; set; }
    public bool RequestingInterstitial { get; set; }
    public bool BannerCached { get; private set; }

    protected override void Created()
    {
        // A Testing that is already on stays on, and a missing device list does not switch it on.
        Testing |= TestingDevicesDataModel?.IsTestingDevice(GameServices.DeviceId) ?? false;
        if (Testing)
            Debugger.Log(StoreLogTag,
                $"[{GameServices.DeviceHash}] Los anuncios que se muestren seran de testing por ser este un dispositivo de testing.");
        // PlayfabManaged is looked at only here, so it has to be set before this component is
        // created.
        if (PlayfabManaged) PlayfabManager.Instance.OnConnected += InitializeAdsFromPlayfab;
    }

    void InitializeAdsFromPlayfab() => PlayfabManager.Instance.GetAdsStore(StoreId, store =>
    {
        Debugger.Log(StoreLogTag, "Store de anuncios del account service obtenida correctamente.");
        CurrentStoreId = store.StoreId;
        // A kind that the store does not list keeps its present setting, as both do when the
        // request fails.
        foreach (var item in store.Store)
            if (item.ItemId == BANNER) BannerEnabled = item.Enabled > 0;
            else if (item.ItemId == INTERSTITIAL) InterstitialEnabled = item.Enabled > 0;
    }, () => Debugger.LogError(StoreLogTag, "Hubo un error obteniendo la store de anuncios del account service."));

    public string GetAdUnitId(AdsCoreAdType type) => type switch
    {
        AdsCoreAdType.VIDEO => Testing ? "test-video" : AD_VIDEO,
        AdsCoreAdType.INSTERTITIAL => Testing ? "test-interstitial" : AD_INTERSTITIAL,
        AdsCoreAdType.BANNER => Testing ? "test-banner" : AD_BANNER,
        _ => "",
    };

    /// <summary>Calls exactly one of success, cancel and error, in a later frame. While another video runs it is cancel.</summary>
    public void RewardedVideo(Action? successCallback, Action? cancelCallback, Action? errorCallback, Action? preShowVideo = null)
    {
        // The newcomer is cancelled, and the viewer who came first keeps his claim on the video.
        if (viewer is not null)
        {
            Answer(cancelCallback);
            return;
        }
        // Viewer and flag are set before loading, because the answer to the load reads them. If a
        // preload is already under way, RequestVideoAd sends nothing new and that video serves
        // this viewer when it arrives.
        viewer = new(successCallback, cancelCallback, errorCallback, preShowVideo);
        m_showVideoImmediately = true;
        if (isVideoLoaded) ShowVideoAd();
        else RequestVideoAd();
    }

    /// <summary>The same, under the panel that says what the game waits for.</summary>
    public void WaitForRewardedVideo(Action onWatched, Action onCancelled, Action onUnavailable, Action? preShowVideo = null)
    {
        LoadingScreen.ShowVideoLS();
        RewardedVideo(Uncovered(onWatched), Uncovered(onCancelled), Uncovered(onUnavailable), preShowVideo);

        static Action Uncovered(Action outcome) => () =>
        {
            // The panel goes first, so the outcome may open something of its own.
            LoadingScreen.HideVideoLS();
            outcome();
        };
    }

    public void PreloadRewardedVideo()
    {
        if (!isVideoLoaded) RequestVideoAd();
    }

    public void RequestVideoAd()
    {
        // Nothing is loaded twice, but the signal is raised again, so that listeners hear an
        // answer to this request too.
        if (isVideoLoaded)
        {
            Debugger.Log(LogTag, "El video ya estaba cargado previamente");
            OnRewardedVideoAdLoadedDelegate.Raise();
        }
        else if (!isVideoLoading)
        {
            // Set before the call, so that a source answering from within Load does not have its
            // result overwritten.
            isVideoLoading = true;
            Source.Load(GetAdUnitId(AdsCoreAdType.VIDEO), OnVideoLoaded, OnVideoFailed);
            Debugger.Log(LogTag, "Peticion de video enviada");
        }
    }

    void OnVideoLoaded()
    {
        if (IsDestroyed) return;
        (isVideoLoading, isVideoLoaded) = (false, true);
        OnRewardedVideoAdLoadedDelegate.Raise();
        Debugger.Log(LogTag, "<color=#ffcc00>video cargado</color>");
        if (m_showVideoImmediately) ShowVideoAd();
    }

    void OnVideoFailed(string reason)
    {
        isVideoLoading = false;
        OnRewardedVideoAdFailedDelegate.Raise();
        Debugger.LogError(LogTag, $"<color=#ff6666>Fallo al cargar video: {reason}</color>");
        // After a failed preload nobody is waiting, and the failure ends with the signal and the
        // log.
        if (m_showVideoImmediately) EndVideo(viewer?.Error);
    }

    public void ShowVideoAd()
    {
        if (!isVideoLoaded) return;
        // One load serves one showing, so the flag falls here and the next request has to load
        // again.
        isVideoLoaded = m_showVideoImmediately = false;
        Debugger.Log(LogTag, "Mostrar video");
        // Even if PreShow throws, the video is shown. Otherwise OnVideoClosed would not come,
        // viewer would stay set, and later requests would all be cancelled.
        try { viewer?.PreShow?.Invoke(); }
        finally { Source.Show(AdsCoreAdType.VIDEO, OnVideoClosed); }
    }

    void OnVideoClosed(bool wasWatched)
    {
        if (wasWatched)
        {
            Debugger.Log(LogTag, "<color=#ffcc00>VIDEO VISUALIZADO CORRECTAMENTE</color>");
            Settings.Set(VideoCountKey, Settings.Get(VideoCountKey, 0) + 1);
        }
        else Debugger.Log(LogTag, "<color=#ffcc00>video cerrado por el usuario</color>");
        // The callback is picked out of viewer before EndVideo clears it.
        EndVideo(wasWatched ? viewer?.Success : viewer?.Cancel);
    }

    void EndVideo(Action? outcome)
    {
        // Cleared before the answer is posted, so a callback can ask for the next video at once
        // without being cancelled.
        viewer = null;
        m_showVideoImmediately = false;
        Answer(outcome);
    }

    /// <summary>
    /// Posting keeps the callback out of the caller's own call. If this component is destroyed in
    /// the meantime, the answer is dropped.
    /// </summary>
    void Answer(Action? outcome) => Loop.Post(() =>
    {
        if (!IsDestroyed) outcome?.Invoke();
    });

    public void RequestInterstitialAd()
    {
        (InterstitialCached, RequestingInterstitial) = (false, true);
        // Each request remembers its own number. If request 2 follows before 1 is answered, the
        // answer to 1 finds 1 against 2 and leaves the flags alone.
        var request = ++interstitialRequests;
        Source.Load(GetAdUnitId(AdsCoreAdType.INSTERTITIAL), () => Arrive(isLoaded: true), reason => Arrive(isLoaded: false));
        Debugger.Log(LogTag, "Peticion de insterstitial enviada");

        void Arrive(bool isLoaded)
        {
            if (request != interstitialRequests) return;
            (InterstitialCached, RequestingInterstitial) = (isLoaded, false);
            if (isLoaded) Debugger.Log(LogTag, "<color=#ffcc00>interstitial cargado</color>");
            else Debugger.LogError(LogTag, "<color=#ffcc00>ERROR CARGANDO INTERSTICIAL</color>");
        }
    }

    /// <summary>Does nothing unless an interstitial has loaded.</summary>
    public void ShowInterstitialAd()
    {
        // The cached advert is used up by the showing, and the caller is not told when it closes.
        if (InterstitialCached) Source.Show(AdsCoreAdType.INSTERTITIAL);
        InterstitialCached = false;
    }

    public IEnumerator<Wait> ShowInterstitialAdWithDelay(float delay)
    {
        // The cache is checked after the wait, so an interstitial that arrives during the delay is
        // still shown.
        yield return Wait.GameSeconds(delay);
        ShowInterstitialAd();
    }

    public void RequestBanner(Action? onBannerObtained)
    {
        // The callback runs only on success; a failure is logged and the caller hears nothing.
        Source.Load(GetAdUnitId(AdsCoreAdType.BANNER), () =>
        {
            Debugger.Log(LogTag, "<color=#ffcc00>banner cargado</color>");
            BannerCached = true;
            onBannerObtained?.Invoke();
        }, reason => Debugger.LogError(LogTag, $"Fallo al cargar banner: {reason}"));
        Debugger.Log(LogTag, "Peticion de banner enviada");
    }

    public void ShowBanner()
    {
        BannerCached = false;
        Debugger.Log(LogTag, "Mostrar banner");
        Source.Show(AdsCoreAdType.BANNER);
    }

    public void HideBanner()
    {
        Debugger.Log(LogTag, "Ocultar banner");
        Source.HideBanner();
    }
}
